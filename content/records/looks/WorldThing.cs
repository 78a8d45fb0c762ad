namespace Wendlow.Content;

/// An animal, a tree or a ship on the world map. Its height is in the map's units, of six degrees each.
public sealed class WorldThing(JsonEntry entry)
{
    public string Picture { get; } = entry.Picture("picture");
    public float Longitude { get; } = entry.Number("longitude", -180, 180);
    public float Latitude { get; } = entry.Number("latitude", -60, 84);
    public float Height { get; } = entry.Number("height", 0.1f, 2);
}

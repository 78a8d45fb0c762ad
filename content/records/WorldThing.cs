namespace Wendlow.Content;

/// An animal, a tree or a ship on the world map. Its height counts in steps of six degrees, like everything there.
public sealed class WorldThing(Row row)
{
    public string Picture { get; } = row.Picture("picture");
    public float Longitude { get; } = row.Number("longitude", -180, 180);
    public float Latitude { get; } = row.Number("latitude", -60, 84);
    public float Height { get; } = row.Number("height", 0.1f, 2);
}

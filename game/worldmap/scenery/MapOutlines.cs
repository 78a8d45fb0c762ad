namespace Wendlow;

/// The outlines of the world as they ship with the game. Paths are whole thousandths of a unit, x and z in turn.
sealed class MapOutlines
{
    /// The seas near the land, the farther one first.
    public required int[][] Shelf { get; init; }
    public required int[][] Shore { get; init; }
    public required int[][] Land { get; init; }
    public required IReadOnlyList<MapCountry> Countries { get; init; }

    public static MapOutlines Shipped() => Engine.Json.Read<MapOutlines>(System.Text.Encoding.UTF8.GetString(Archive.Read("world/outlines.json")!));

    public static Shape Shape(int[][] paths) =>
        Engine.Shape.OfAll(paths.Select(path => path.Chunk(2).Select(point => new Vector2(point[0], point[1]) / 1000)));
}

/// A country with its number in ISO 3166 and that of its colour.
sealed record MapCountry(int Number, int Color, int[][] Paths);

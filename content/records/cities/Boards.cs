namespace Wendlow.Content;

/// The order of tiles that all cities share, and how each kind of tile looks.
public sealed class Boards
{
    internal Boards(JsonEntry entry)
    {
        Tiles = entry.Many("tiles", it => new TileLook(it), 1);
        Main = Path(entry, "main", 32);
        Landmark = Path(entry, "landmark", 10);
        Destination = Path(entry, "destination", 16);
        if (Main.Count(it => it == "Local") != 5)
            throw entry.Fault("main", "should have five tiles \"Local\", one for each of the locals");
    }

    /// The loop through the city; the piece starts on the first tile.
    public IReadOnlyList<string> Main { get; }
    public IReadOnlyList<string> Landmark { get; }
    public IReadOnlyList<string> Destination { get; }
    public IReadOnlyList<TileLook> Tiles { get; }

    IReadOnlyList<string> Path(JsonEntry entry, string field, int length)
    {
        var tiles = entry.Texts(field, length, length);
        return tiles.FirstOrDefault(name => Tiles.All(it => it.Type != name)) is { } unknown ? throw entry.Fault(field, $"there is no tile {unknown}") : tiles;
    }
}

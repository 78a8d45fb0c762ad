namespace Wendlow.Content;

/// The picture and colour of one kind of tile.
public sealed class TileLook(JsonEntry entry)
{
    public string Type { get; } = entry.Unique("tile", "type", entry.Text("type"));
    public string? Picture { get; } = entry.PictureOrNone("picture");
    public string Color { get; } = entry.Color("color");
}

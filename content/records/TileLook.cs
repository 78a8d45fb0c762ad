namespace Wendlow.Content;

/// The picture and colour of one kind of tile.
public sealed class TileLook(Row row)
{
    public string Type { get; } = row.Unique("tile", "type", row.Text("type"));
    public string? Picture { get; } = row.PictureOrNone("picture");
    public string Color { get; } = row.Color("color");
}

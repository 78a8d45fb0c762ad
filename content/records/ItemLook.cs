/*
 * Reads the names, colour and optional text and picture of one item type from its row when
 * constructed; its properties have no setters.
 */
namespace Wendlow.Content;

/// How an item type is called and drawn.
public sealed class ItemLook(Row row)
{
    public string Type { get; } = row.Unique("item type", "type", row.Text("type"));
    public string One { get; } = row.Text("one");
    public string Many { get; } = row.Text("many");
    public string? Text { get; } = row.TextOrNone("text");
    public string? Picture { get; } = row.PictureOrNone("picture");
    public string Color { get; } = row.Color("color");
}

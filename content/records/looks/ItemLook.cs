namespace Wendlow.Content;

/// How an item type is called and drawn.
public sealed class ItemLook(JsonEntry entry)
{
    public string Type { get; } = entry.Unique("item type", "type", entry.Text("type"));
    public string One { get; } = entry.Text("one");
    public string Many { get; } = entry.Text("many");
    public string? Text { get; } = entry.TextOrNone("text");
    public string? Picture { get; } = entry.PictureOrNone("picture");
    public string Color { get; } = entry.Color("color");

    /// Heard when it lands, instead of the usual sound.
    public string? Sound { get; } = entry.SoundOrNone("sound");
}

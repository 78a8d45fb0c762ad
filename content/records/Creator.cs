namespace Wendlow.Content;

/// Somebody whom a player can support by typing a code.
public sealed class Creator(JsonEntry entry)
{
    public string Word { get; } = entry.Unique("creator", "code", Code.Plain(entry.Text("code", 30)));
    public string Name { get; } = entry.Text("name", 30);
}

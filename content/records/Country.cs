namespace Wendlow.Content;

/// A country by its two letters, as on flags.
public sealed class Country(JsonEntry entry)
{
    public string Code { get; } = entry.Unique("country", "code", entry.Text("code", 2));
    public string Name { get; } = entry.Text("name");
}

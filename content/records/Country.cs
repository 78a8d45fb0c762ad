namespace Wendlow.Content;

/// A country by its two letters, as on flags.
public sealed class Country(Row row)
{
    public string Code { get; } = row.Unique("country", "code", row.Text("code", 2));
    public string Name { get; } = row.Text("name");
}

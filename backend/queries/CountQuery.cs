namespace Olvix;

/// Asks how many documents match. Values are written as in a FindQuery.
public sealed class CountQuery
{
    public string? Type { get; set; }
    public Dictionary<string, object?>? Match { get; set; }
}

namespace Olvix;

/// Asks how many documents match. Values are written as in a FindQuery.
[Api("count")]
public sealed class CountQuery
{
    public string? Type { get; set; }
    public Dictionary<string, object?>? Match { get; set; }

    public static CountQuery Build(string type, Dictionary<string, object?>? criterias) => new() { Type = type, Match = criterias };
}

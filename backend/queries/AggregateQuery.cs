namespace Olvix;

/// Asks for a part of a sorted list, as rankings do. Values are written as in a FindQuery.
[Api("aggregate")]
public sealed class AggregateQuery
{
    public string? Type { get; set; }
    public Dictionary<string, object?>? Match { get; set; }

    /// 1 for rising, -1 for falling; the first member counts most.
    public Dictionary<string, int>? Sort { get; set; }

    public int Skip { get; set; }
    public int Limit { get; set; }
    public List<string>? Projection { get; set; }
    public List<AggregateQueryLookup>? Lookup { get; set; }

    public static AggregateQuery Build(string type, Dictionary<string, object?>? criterias, Dictionary<string, int>? sort, int limit,
        List<AggregateQueryLookup>? lookup = null, List<string>? projection = null) =>
        new() { Type = type, Match = criterias, Sort = sort, Limit = limit, Lookup = lookup, Projection = projection };
}

/// Attaches documents of another collection as a list.
public sealed class AggregateQueryLookup
{
    public string? From { get; set; }
    public string? LocalField { get; set; }
    public string? ForeignField { get; set; }
    public string? As { get; set; }
}

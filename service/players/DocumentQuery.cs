namespace Wendlow.Server;

/// What "find", "count" and "aggregate" ask for. Each of them sends a part of it.
sealed record DocumentQuery
{
    public string Type { get; init; } = "";
    public Dictionary<string, JsonElement>? Criterias { get; init; }
    public Dictionary<string, JsonElement>? Match { get; init; }
    public List<Choice>? OrCriterias { get; init; }
    public List<string>? Projection { get; init; }

    /// 1 or -1 for each field, the first one decides first.
    public Dictionary<string, int>? Sort { get; init; }
    public int Skip { get; init; }
    public int Limit { get; init; }
    public List<Join>? Lookup { get; init; }

    public IReadOnlyDictionary<string, JsonElement> Conditions => Criterias ?? Match ?? [];

    /// The id that a field is compared with, written with or without "$id ".
    public string IdIn(string field) => Conditions.TryGetValue(field, out var value) && value.ValueKind == JsonValueKind.String
        ? value.GetString()!.Replace("$id ", "")
        : throw new Refusal(Refused.Unreadable, $"{field} is missing");

    public sealed record Choice(string Key, List<string> Values);

    public sealed record Join(string From, string LocalField, string ForeignField, string As);
}

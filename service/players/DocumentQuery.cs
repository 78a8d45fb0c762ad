namespace Wendlow.Server;

/// What "find", "count" and "aggregate" ask for. Each of them sends a part of it.
sealed record DocumentQuery
{
    const int MostCriteria = 16, MostValues = 1000, MostSortFields = 4, MostProjected = 100, LongestName = 100;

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

    /// Those that decide which documents are found, and in which order.
    public IEnumerable<string> Fields => [.. Conditions.Keys, .. OrCriterias?.Select(it => it.Key) ?? [], .. Sort?.Keys ?? Enumerable.Empty<string>()];

    /// The id that a field is compared with, written with or without "$id ".
    public string IdIn(string field) => Conditions.TryGetValue(field, out var value) && value.ValueKind == JsonValueKind.String
        ? value.GetString()!.Replace("$id ", "")
        : throw new Refusal(Refused.Unreadable, $"{field} is missing");

    /// The query of a call, if a game could have asked it.
    public static DocumentQuery Of(Call call)
    {
        var query = call.Read<DocumentQuery>();
        var choices = query.OrCriterias ?? [];
        if (choices.Exists(it => it?.Key == null || it.Values?.Contains(null!) != false))
            throw new Refusal(Refused.Unreadable, "a choice is incomplete");
        if (query.Projection?.Contains(null!) == true)
            throw new Refusal(Refused.Unreadable, "a projected field has no name");
        if (query.Lookup?.Exists(it => it?.As == null) == true)
            throw new Refusal(Refused.Unreadable, "a lookup has no name");
        Limits.AtMost(MostCriteria, query.Conditions.Count + choices.Count, "criteria");
        Limits.AtMost(MostValues, choices.Sum(it => it.Values.Count), "values to choose from");
        Limits.AtMost(MostSortFields, query.Sort?.Count, "fields to sort by");
        Limits.AtMost(MostProjected, query.Projection?.Count, "projected fields");
        Limits.AtMost(1, query.Lookup?.Count, "lookup");
        IEnumerable<string> names = [.. query.Fields, .. query.Projection ?? [], .. query.Lookup?.Select(it => it.As) ?? []];
        Limits.AtMost(LongestName, names.Max(it => (int?)it.Length), "characters in the name of a field");
        return query;
    }

    public sealed record Choice(string Key, List<string> Values);

    public sealed record Join(string From, string LocalField, string ForeignField, string As);
}

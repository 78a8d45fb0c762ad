namespace Wendlow.Server;

/// Answers questions about many documents: rankings, ranks, profiles, searches.
sealed class QueryApi(Documents documents, Accounts accounts, TimeProvider clock)
{
    static readonly string[] Readable = [Accounts.Players, Teams.Collection, RaidApi.Raids];

    /// Up to so many of her own journeys come whole; of more, none does. A guest may have a hundred, and they would fill the memory.
    const int MostWhole = 8;

    static readonly TimeSpan TimeLimit = TimeSpan.FromSeconds(2);

    // A clock that was set back must not show others stamps from the future.
    static readonly string[] Stamps = ["PlayerScoreTimestamp", "LastSessionEnded"];

    public Dictionary<string, Endpoint> Endpoints => new()
    {
        ["POST find"] = new(call => new(new { Items = Rows(call, DocumentQuery.Of(call)) }), Searches: true),
        ["POST aggregate"] = new(call => new(Rows(call, DocumentQuery.Of(call))), Searches: true),
        ["POST count"] = new(call => new(documents.Count(Search(call, DocumentQuery.Of(call)))), Searches: true),
    };

    List<JsonObject> Rows(Call call, DocumentQuery query)
    {
        var rows = documents.Find(Search(call, query));
        if (query.Type == Accounts.Players)
        {
            var own = accounts.OwnAmong(call, rows.Select(Id));
            if (own.Count > MostWhole)
                own.Clear();
            rows = rows.ConvertAll(row => own.Contains(Id(row)) ? documents.Get(Accounts.Players, Id(row)) ?? row : Show(row));
        }
        foreach (var join in query.Lookup ?? [])
            rows.ForEach(row => row[join.As] = Team(row, join));
        return query.Projection is { } asked ? rows.ConvertAll(new Projection(asked.Prepend("_id").Distinct()).Pick) : rows;
    }

    static string Id(JsonObject row) => (string)row["_id"]!;

    Search Search(Call call, DocumentQuery query)
    {
        if (!Readable.Contains(query.Type))
            throw new Refusal(Refused.NotAllowed, "the collection is not for questions");
        var visible = query.Type == Accounts.Players ? Visible(query)
            : query.Type == Teams.Collection && !query.Conditions.ContainsKey("_id") ? Server.Team.Listed : null;
        var search = new Search(query.Type) { Skip = query.Skip, Limit = query.Limit, TimeLimit = TimeLimit, Members = visible };
        if (query.Type == Accounts.Players)
        {
            // Without a name, a player has not finished the first start.
            search.Has("Username");
            if (!query.Fields.Except(SignInsAskedFor(query)).All(PublicMembers.Contains))
                search.BelongsTo(call.Machine);
        }
        foreach (var (field, value) in query.Conditions)
            search.Meets(field, value);
        if (query.OrCriterias is { Count: > 0 } choices)
            search.IsAnyOf(choices.Select(it => (it.Key, it.Values.AsEnumerable())));
        foreach (var (field, direction) in query.Sort ?? [])
            search.SortBy(field, direction < 0);
        return search;
    }

    /// A sign-in's id is shown only to whoever asked for exactly that id: she knows it already.
    static IEnumerable<string> SignInsAskedFor(DocumentQuery query) => SignInApi.Ids.Where(field =>
        query.Conditions.TryGetValue(field, out var id) && id.ValueKind == JsonValueKind.String && id.GetString() is { Length: > 0 } text && text[0] != '$');

    /// What there is to see of others, without what nobody has asked for. The team is needed to join it in.
    static List<string> Visible(DocumentQuery query) =>
    [
        .. PublicMembers.Paths.Concat(SignInsAskedFor(query)).Where(it =>
            it != "_id" && (it == "TeamId" || query.Projection?.Exists(one => PublicMembers.Touch(one, it)) != false)),
    ];

    JsonObject Show(JsonObject row)
    {
        var now = clock.GetUtcNow().ToUnixTimeSeconds();
        foreach (var stamp in Stamps)
            if (row[stamp] is { } value && value.GetValueKind() == JsonValueKind.Number && (double)value > now)
                row[stamp] = now;
        return row;
    }

    /// The team that a row names, if that team knows the player too: the row alone proves nothing.
    JsonArray Team(JsonObject row, DocumentQuery.Join join)
    {
        if (join is not { From: Teams.Collection, LocalField: "TeamId", ForeignField: "_id" })
            throw new Refusal(Refused.NotAllowed, "only teams can be joined in");
        var team = row["TeamId"] is JsonValue id && id.TryGetValue(out string? key) ? documents.Get(Teams.Collection, key) : null;
        var members = team?["Players"] as JsonArray ?? [];
        return members.Any(it => (string?)it == Id(row)) ? [team] : [];
    }
}

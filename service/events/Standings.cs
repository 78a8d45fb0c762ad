namespace Wendlow.Server;

/// Rows as the games get them. Name and face come from the documents, so that a row and a profile never disagree.
sealed class Standings(Documents documents, EventGroups groups, IRivals? rivals)
{
    /// At a far place a team is alone in its group, and sees the others only in the list of the whole event.
    public List<object> OfGroup(EventGroup group, long now) =>
        Shown(group, groups.RowsIn(group).Where(it => group.Kind != EventKind.Destination || !it.IsRival), now);

    /// A rival who plays in several groups is shown once, as he is in the caller's own.
    public List<object> OfEvent(long eventId, string? ownGroup, long now)
    {
        if (groups.Get(ownGroup) is not { } own)
            return [];
        var seen = new HashSet<string>();
        return
        [
            .. groups.OfEvent(eventId).Where(group => group.Kind == own.Kind && group.OfTeams == own.OfTeams).OrderBy(group => group.Id != ownGroup)
                .SelectMany(group => Shown(group, groups.RowsIn(group).Where(it => seen.Add(it.Owner)), now)),
        ];
    }

    /// Who is ahead in all groups together. None while nobody has scored.
    public EventRow? Leader(long eventId, long now) => groups.OfEvent(eventId).SelectMany(group => Played(group, groups.RowsIn(group), now))
        .Where(it => it.Score > 0).MinBy(it => (-it.Score, it.Updated));

    List<object> Shown(EventGroup group, IEnumerable<EventRow> rows, long now) =>
        [.. Played(group, rows, now).Select(it => group.OfTeams ? TeamRow(it) : PlayerRow(it)).OfType<object>()];

    /// Who is there by now, with the points that she has by now.
    public IEnumerable<EventRow> Played(EventGroup group, IEnumerable<EventRow> rows, long now)
    {
        var time = group.End == 0 ? now : Math.Min(now, group.End);
        return rows.Where(it => !it.IsRival || it.Joined <= time).Select(it => it.Plan == null ? it : rivals?.Play(group, it, time) ?? it);
    }

    object? PlayerRow(EventRow row) => documents.Get(Accounts.Players, row.Owner) is not { } player ? null : new
    {
        PlayerId = row.Owner,
        row.Score,
        row.Round,
        row.Updated,
        Username = player.Text("Username"),
        PurchasedPassExpiresAt = player.Number("PurchasedPassExpiresAt"),
        ProfileData = player["UserProfileData"] as JsonObject,
        CountryCode = player.Text("CountryCode"),
    };

    object? TeamRow(EventRow row)
    {
        if (new Teams(documents).Get(row.Owner) is not { } team)
            return null;
        var shares = new Dictionary<string, long>(row.Shares ?? []);
        foreach (var member in team.Players)
            shares.TryAdd(member, 0);
        return new
        {
            PlayerId = row.Owner,
            row.Score,
            row.Round,
            row.Updated,
            team.Name,
            team.Avatar,
            CountryCode = team.CreatorCountryCode,
            ScorerIds = shares,
        };
    }
}

using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// Who wants to join. `Owner` is whose row it will be: the player's own id, or that of her team.
sealed record Entrant(string Owner, bool IsTeam, string? Team);

/// Finds a group for whoever joins an event. Real players are seated together; the seats that are left go to rivals.
sealed class Seating(Documents documents, EventGroups groups, IRivals? rivals)
{
    /// Of events that no calendar knows, one player or team is in so many at once. Anybody can think of any number, and each is remembered for a year.
    const int MostUnknown = 20;

    /// Who has not played for longer is no longer thought of when rivals are measured.
    const long Pause = 28 * Day;

    readonly Standings _standings = new(documents, groups, rivals);

    public EventGroup Seat(Entrant entrant, long eventId, int subId, EventWindow window, string? wishedGroup, long now)
    {
        groups.ForgetExpired(now);
        // A chest goes with its team.
        foreach (var old in groups.RowsOf(entrant.Owner))
            if (groups.Get(old.Group)?.Team is { } team && documents.Get(Teams.Collection, team) == null)
                groups.Remove(old);
        var wanted = Draft(entrant, eventId, subId, window, wishedGroup, now);
        var alike = groups.OfEvent(eventId).FindAll(it => it.Kind == wanted.Kind && it.OfTeams == wanted.OfTeams && it.Team == wanted.Team);
        var former = groups.RowsOf(entrant.Owner).Find(row => alike.Exists(it => it.Id == row.Group));
        if (former != null)
        {
            // A second join within a minute is a repeat of the first. A later one asks for new faces in a race and on the board;
            // elsewhere her game has only forgotten the first.
            var bringsNewFaces = !entrant.IsTeam && wanted.Kind is (EventKind.Race or EventKind.City or EventKind.Other);
            if (!bringsNewFaces || now - former.Joined < Minute && !former.Claimed || former.Group == wishedGroup)
                return alike.First(it => it.Id == former.Group);
            alike.RemoveAll(it => it.Id == former.Group);
            groups.Remove(former);
        }
        else if (wanted.Kind == EventKind.Other)
        {
            var unknown = groups.RowsOf(entrant.Owner).Count(it => groups.Get(it.Group)?.Kind == EventKind.Other);
            Limits.AtMost(MostUnknown, unknown + 1, "unknown events of a player");
        }
        var row = new EventRow { Group = wanted.Id, Owner = entrant.Owner, Joined = now, Updated = now, Shares = entrant.IsTeam ? [] : null };
        var found = wanted.Team != null ? alike.FirstOrDefault()
            : wishedGroup != null ? alike.Find(it => it.Id == wishedGroup && it.SubId == subId && !it.Closed && HasRoom(it))
            : alike.Find(it => it.SubId == subId && HasSeat(it, now) && !IsWon(it, window, now));
        return found == null ? Found(wanted, row, entrant, now) : Join(found, row, now);
    }

    /// The group as it is made when there is none to join. A name that another group bears already cannot be had.
    EventGroup Draft(Entrant entrant, long eventId, int subId, EventWindow window, string? wishedGroup, long now) => new()
    {
        Id = wishedGroup != null && groups.Get(wishedGroup) == null ? wishedGroup : Accounts.NewId(),
        EventId = eventId,
        SubId = subId,
        Kind = window.Kind,
        Content = window.Weekly?.Name,
        Team = window.Kind is EventKind.Chest or EventKind.Destination ? entrant.Team : null,
        OfTeams = entrant.IsTeam,
        Size = window.Size,
        Made = now,
        Start = window.Start,
        End = window.End,
        SeatsKeptUntil = now + (window.End == 0 ? Hour : (window.End - window.Start) / 3),
        // A game keeps a result that its player has not seen for a year from when she joined, and asks here for the standings.
        Expires = Math.Max(now, window.End) + (window.Kind == EventKind.City ? 2 : 365) * Day,
    };

    bool HasSeat(EventGroup group, long now)
    {
        if (group.Closed || group.End == 0 && now >= group.SeatsKeptUntil)
            return false;
        var rows = groups.RowsIn(group);
        return rows.Count - Yielding(group, rows, now).Count() < group.Size;
    }

    /// A newcomer to such a race would only see the others' backs.
    bool IsWon(EventGroup group, EventWindow window, long now) =>
        group.Kind == EventKind.Race && _standings.Played(group, groups.RowsIn(group), now).Any(it => it.Score >= window.Weekly!.Goal);

    /// The rivals who make room for a real player, the last to arrive first, and of those the slowest.
    /// Whoever has points stays, and so does a neighbour: she stands on the others' boards.
    IEnumerable<EventRow> Yielding(EventGroup group, List<EventRow> rows, long now)
    {
        var staying = _standings.Played(group, rows, now).Where(it => group.End == 0 || it.Score > 0).Select(it => it.Owner).ToHashSet();
        return rows.Where(it => it.IsRival && !staying.Contains(it.Owner))
            .OrderByDescending(it => (it.Joined, rivals?.Play(group, it, group.End).Updated));
    }

    /// For a real player who asks for this very group.
    bool HasRoom(EventGroup group) => groups.RowsIn(group).Count(it => !it.IsRival) < group.Size;

    EventGroup Join(EventGroup group, EventRow row, long now)
    {
        var rows = groups.RowsIn(group);
        if (rows.Count >= group.Size && Yielding(group, rows, now).FirstOrDefault() is { } rival)
            groups.Remove(rival);
        row = row with { Group = group.Id };
        rivals?.Welcome(group, row);
        groups.Put(row);
        return group;
    }

    EventGroup Found(EventGroup group, EventRow founder, Entrant entrant, long now)
    {
        groups.Put(group);
        var keptSeats = Math.Min(Others(group, entrant, now - (group.Kind == EventKind.City ? Hour : 7 * Day), ofAMachine: 2), group.Size - 1);
        var friendsMayCome = keptSeats > 0 || Others(group, entrant, now - Pause, ofAMachine: 8) > 0;
        foreach (var rival in rivals?.Fill(group, founder, keptSeats, friendsMayCome) ?? [])
            groups.Put(rival);
        groups.Put(founder);
        return group;
    }

    /// How many other real players, or teams of them, have played since then and would fit into this group.
    int Others(EventGroup group, Entrant entrant, long since, int ofAMachine)
    {
        if (group.Kind == EventKind.Chest)
            return 0;
        var lately = new Search(Accounts.Installations);
        lately.Meets("LastStart", JsonSerializer.SerializeToElement($"$gt {since}"));
        lately.SortBy("LastStart", descending: true);
        var players = new Search(Accounts.Players) { Members = ["TeamId", "TrailmoorLeagueLevel"] };
        // One guest can begin any number of journeys, and all races would stand empty for them. Those that she has played last count.
        var started = documents.Find(lately).GroupBy(it => it.Text("Machine"))
            .SelectMany(it => it.Select(one => one.Text("Player")!).Distinct().Take(ofAMachine));
        players.IsAnyOf([("_id", started)]);
        var owners = documents.Find(players)
            // Whoever has risen or fallen learns it only when she opens the season's result.
            .Where(player => group.Kind != EventKind.League || Math.Abs(player.Number("TrailmoorLeagueLevel") - group.SubId) <= 1)
            // Who has no team yet may found one.
            .Select(player => group.OfTeams && player.Text("TeamId") is { Length: > 0 } team ? team : player.Text("_id"));
        return owners.Distinct().Count(it => !string.IsNullOrEmpty(it) && it != entrant.Owner);
    }
}

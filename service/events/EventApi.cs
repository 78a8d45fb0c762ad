namespace Wendlow.Server;

/// Joining events, scoring and standings. What a player says of her own points is believed as far as it can be true; nobody touches another's.
sealed class EventApi(Documents documents, Accounts accounts, GameContent content, TimeProvider clock, IRivals? rivals = null)
{
    const int LongestGroupId = 100;

    readonly EventCalendar _calendar = new(content);
    readonly EventGroups _groups = new(documents);
    readonly Teams _teams = new(documents);

    public Dictionary<string, Endpoint> Endpoints => new()
    {
        ["POST pvp-join"] = new(Join, Writes: true),
        // Whatever its name says, every game brings its points here.
        ["POST pvp-increase-dev"] = new(Increase, Writes: true),
        ["POST pvp-set-scores"] = new(SetScores, Writes: true),
        ["POST pvp-get-group"] = new(GetGroup, Searches: true),
        ["POST pvp-get-event-players"] = new(GetEventPlayers, Searches: true),
        ["POST pvp-claimed"] = new(call => WithOwnRow(call, (_, row) => _groups.Put(row with { Claimed = true })), Writes: true),
        ["POST pvp-leave"] = new(call => WithOwnRow(call, Leave), Writes: true),
        ["POST pvp-close-group"] = new(Close, Writes: true),
        // Rows show the player's document, so they are never out of date.
        ["POST pvp-update-player"] = new(call => WithOwnRow(call, (_, _) => { })),
    };

    long Now => clock.GetUtcNow().ToUnixTimeSeconds();

    sealed record Joining(long EventId, int EventSubId, int GroupSize, string? PlayerId, string? CustomGroupId);

    sealed record Message(long EventId, string? GroupId, string? PlayerId, string? ScorerId, int Score, int Round, int Rounds, Brought? After);

    Reply Join(Call call)
    {
        var wish = call.Read<Joining>();
        var entrant = EntrantOf(call, wish.PlayerId ?? "");
        var window = _calendar.Find(wish.EventId, entrant.Team, wish.GroupSize, clock.GetUtcNow());
        var fits = window.Kind switch
        {
            EventKind.Other => true,
            EventKind.Solo => false,
            EventKind.TeamRace or EventKind.Destination => entrant.IsTeam,
            EventKind.Chest => !entrant.IsTeam && entrant.Team != null,
            _ => !entrant.IsTeam,
        };
        if (!fits)
            throw new Refusal(Refused.NotAllowed, "the event is for others");
        if (window.End != 0 && (Now > window.End || Now < window.Start - EventGroup.Grace))
            throw new Refusal(Refused.NotAllowed, "the event is not open");
        if (wish.CustomGroupId?.Length > LongestGroupId)
            throw new Refusal(Refused.Unreadable, "the group's id is too long");
        var wishedGroup = wish.CustomGroupId is "" ? null : wish.CustomGroupId;
        // Her rivals rise to her level, and win the more the higher it is.
        var subId = window.Kind == EventKind.League ? Math.Clamp(wish.EventSubId, 0, (int)content.Settings["max_trailmoor_league_level"]) : wish.EventSubId;
        var group = new Seating(documents, _groups, rivals).Seat(entrant, wish.EventId, subId, window, wishedGroup, Now);
        if (entrant.IsTeam)
            TellTeam(_teams.Get(entrant.Owner)!, group);
        return new(group.Id);
    }

    /// A team is the caller's when it lists one of her players, whatever their documents claim.
    Entrant EntrantOf(Call call, string id)
    {
        if (_teams.Get(id) is { } team)
            return OwnsAny(call, team.Players) ? new(id, IsTeam: true, id) : throw new Refusal(Refused.NotAllowed, "the team is somebody else's");
        accounts.Own(call, id);
        return new(id, IsTeam: false, TeamOf(id));
    }

    bool OwnsAny(Call call, IEnumerable<string> players) => accounts.OwnAmong(call, players).Count > 0;

    /// None for her who only waits to be let in.
    string? TeamOf(string player) => _teams.Of(player) is { } team && team.Players.Contains(player) ? team.Id : null;

    /// The other members find their group in the team's record. Groups that are forgotten go from it.
    void TellTeam(Team team, EventGroup group)
    {
        team.JoinedEventsGroups = team.JoinedEventsGroups.Where(it => _groups.Get(it.Value) != null).ToDictionary();
        team.JoinedEventsGroups[group.EventId] = group.Id;
        _teams.Save(team);
    }

    Reply Increase(Call call)
    {
        var points = call.Read<Message>();
        var group = Running(points.GroupId);
        var scorer = (group.OfTeams ? points.ScorerId : points.PlayerId) ?? "";
        accounts.Own(call, scorer);
        if (group.OfTeams && TeamOf(scorer) != (points.PlayerId ?? ""))
            throw new Refusal(Refused.NotAllowed, "the team does not list the player");
        var row = RowOf(group, points.PlayerId);
        var (gain, rounds) = New(row, scorer, points);
        if (group.OfTeams)
        {
            // A member can take back only what she has brought.
            var share = (row.Shares ??= []).GetValueOrDefault(scorer);
            gain = Fit(share + gain) - share;
            row.Shares[scorer] = share + gain;
            // What goes beyond the most that a team can win is kept, or the others would lose theirs when it is taken back.
            var brought = row.Score + row.Surplus + gain;
            row.Surplus = Math.Max(0, brought - _calendar.Most(group));
            return Store(group, row, brought, row.Round + rounds);
        }
        return Store(group, row, row.Score + gain, row.Round + rounds);
    }

    /// What has not been counted yet. The game says what it had brought before: less than came here when an answer was lost,
    /// or when it has crashed and she earns her last points once more.
    static (long Score, long Rounds) New(EventRow row, string scorer, Message points)
    {
        if (points.After is not { } after)
            return (points.Score, points.Rounds);
        var known = (row.Brought ??= []).GetValueOrDefault(scorer);
        if (known?.Since != after.Since)
            known = after;
        var (score, rounds) = (Beyond(known.Score - after.Score, points.Score), Beyond(known.Rounds - after.Rounds, points.Rounds));
        row.Brought[scorer] = known with { Score = known.Score + score, Rounds = known.Rounds + rounds };
        return (score, rounds);

        static long Beyond(long counted, long amount) => amount - Math.Clamp(counted, Math.Min(0, amount), Math.Max(0, amount));
    }

    /// Sets a player's own score. A team's grows only by what its members bring, so in a team's event this changes nothing.
    Reply SetScores(Call call)
    {
        var totals = call.Read<Message>();
        accounts.Own(call, totals.PlayerId ?? "");
        var group = Running(totals.GroupId);
        return group.OfTeams ? new(null) : Store(group, RowOf(group, totals.PlayerId), totals.Score, totals.Round);
    }

    /// Who reached a score first is ahead, so the time moves only with the score, and points beyond the goal of a race cost nobody her place.
    Reply Store(EventGroup group, EventRow row, long score, long round)
    {
        var counted = Math.Min(Fit(score), _calendar.Most(group));
        if (counted != row.Score)
            row.Updated = Moment(group, row, counted);
        row.Score = counted;
        row.Round = Fit(round);
        _groups.Put(row);
        rivals?.Note(group, row);
        return new(null);
    }

    /// Now, or the second after the latest of another player with this score. Places go by the second, and two who finish a race together
    /// would both be told that they have won. Times further ahead come from a wrong clock, or from somebody who scores without a pause.
    long Moment(EventGroup group, EventRow row, int score) => group.Kind != EventKind.Race ? Now
        : _groups.RowsIn(group).Where(it => !it.IsRival && it.Owner != row.Owner && it.Score == score && it.Updated < Now + group.Size)
            .Select(it => it.Updated + 1).Append(Now).Max();

    /// Games count in 32 bits.
    static int Fit(long amount) => (int)Math.Clamp(amount, 0, int.MaxValue);

    EventGroup Running(string? id) =>
        _groups.Get(id) is not { } group ? throw new Refusal(Refused.NotFound, "no such group")
        : group.IsOver(Now) ? throw new Refusal(Refused.NotAllowed, "the event is over")
        : group;

    EventRow RowOf(EventGroup group, string? owner) => _groups.RowOf(group, owner) ?? throw new Refusal(Refused.NotFound, "not in this group");

    Reply GetGroup(Call call)
    {
        var question = call.Read<Message>();
        accounts.Own(call, question.PlayerId ?? "");
        return new(new { Items = _groups.Get(question.GroupId) is { } group ? new Standings(documents, _groups, rivals).OfGroup(group, Now) : [] });
    }

    Reply GetEventPlayers(Call call)
    {
        var question = call.Read<Message>();
        accounts.Own(call, question.PlayerId ?? "");
        return new(new { Items = new Standings(documents, _groups, rivals).OfEvent(question.EventId, question.GroupId, Now) });
    }

    /// Succeeds also where she has no row, as in a team's event: after a refused claim the game would pay again.
    Reply WithOwnRow(Call call, Action<EventGroup, EventRow> change)
    {
        var message = call.Read<Message>();
        accounts.Own(call, message.PlayerId ?? "");
        if (_groups.Get(message.GroupId) is { } group && _groups.RowOf(group, message.PlayerId) is { } row)
            change(group, row);
        return new(null);
    }

    /// After the event's end the row stays, so that the others keep their places.
    void Leave(EventGroup group, EventRow row)
    {
        if (!group.IsOver(Now))
            _groups.Remove(row);
    }

    /// Only who sits in a group can close it.
    Reply Close(Call call)
    {
        if (_groups.Get(call.Read<Message>().GroupId) is not { } group)
            return new(null);
        var owners = _groups.RowsIn(group).Where(it => !it.IsRival).Select(it => it.Owner);
        var players = group.OfTeams ? owners.SelectMany(it => _teams.Get(it)?.Players ?? []) : owners;
        if (!OwnsAny(call, players))
            throw new Refusal(Refused.NotAllowed, "the group is somebody else's");
        group.Closed = true;
        _groups.Put(group);
        return new(null);
    }
}

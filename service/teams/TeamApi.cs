namespace Wendlow.Server;

/// Founding a team, changing its settings, adding to its log and to its scores.
sealed class TeamApi(Documents documents, Accounts accounts, Teams teams, TimeProvider clock)
{
    public const int MostPoints = 100_000;

    const int MostNewEntries = 5;

    (int Week, int Month) _rolled;

    public Dictionary<string, Endpoint> Endpoints => new()
    {
        ["POST teams"] = new(call => call.Key == "" ? Found(call) : Merge(call), Writes: true, Check: Check),
        ["POST inc"] = new(Increase, Writes: true),
    };

    /// Runs before every call, so that nobody sees last week's scores as this week's.
    public void KeepPeriods()
    {
        var now = clock.GetUtcNow();
        var periods = (Periods.Week(now), Periods.Month(now));
        if (periods == _rolled)
            return;
        _rolled = documents.Together(() =>
        {
            teams.RollPeriods(now);
            return periods;
        });
    }

    /// A team goes by itself with its last member, so this only says whether it has.
    public bool Delete(Call call) => teams.Get(call.Key) == null;

    static void Check(Call call)
    {
        var entries = call.Read<TeamEdit>().TeamLogEntries ?? [];
        Limits.AtMost(MostNewEntries, entries.Count, "log entries");
        if (entries.Contains(null!))
            throw new Refusal(Refused.Unreadable, "a log entry is empty");
    }

    sealed record Founding(List<string>? Players, string? TeamTag);

    Reply Found(Call call)
    {
        var now = clock.GetUtcNow();
        var wish = call.Read<Founding>();
        var founder = wish.Players?.FirstOrDefault() ?? throw new Refusal(Refused.Unreadable, "the founder is missing");
        accounts.Own(call, founder);
        var team = new Team { TeamTag = wish.TeamTag ?? "" };
        call.Read<TeamEdit>().ApplyTo(team, now);
        // The answer to her first wish may have been lost.
        if (teams.Of(founder) is { Players: [var only] } founded && only == founder && founded.Name == team.Name)
            team = founded;
        else if (!teams.HasRoomFor(call.Machine))
            throw new Refusal(Refused.NotAllowed, "too many players of this guest are in teams");
        else if (!teams.Found(team, founder, now))
            throw new Refusal(Refused.NotAllowed, "the player has a team or waits for one");
        else
        {
            teams.BeginCounting(founder, call.Machine);
            teams.Credit(founder, team.Score);
        }
        return new(new { id = team.Id, data = team });
    }

    /// What is not sent stays, and the log only grows: two members can save at once and lose nothing.
    Reply Merge(Call call)
    {
        var now = clock.GetUtcNow();
        var team = teams.Get(call.Key) ?? throw new Refusal(Refused.NotFound, "no such team");
        var own = Members(call, team);
        var edit = call.Read<TeamEdit>();
        if (own.Contains(team.Leader!))
            edit.ApplyTo(team, now);
        teams.Log(team, edit.TeamLogEntries?.Select(it => Signed(it.Clean(now), own, team)) ?? [], now);
        return new(team);
    }

    /// Nobody writes news in another's name. Only an admin says who has been let in or thrown out.
    TeamLogEntry Signed(TeamLogEntry entry, HashSet<string> own, Team team)
    {
        if (entry.Type is TeamLogType.Joined or TeamLogType.Kicked && own.Overlaps(team.Admins))
            return entry;
        if (entry.Type == TeamLogType.Kicked)
            throw new Refusal(Refused.NotAllowed, "only admins report a kick");
        var names = own.Select(it => ChatPlayer.Of(documents, it).Name).ToList();
        return names.Contains(entry.PlayerName!) ? entry : entry with { PlayerName = names[0] };
    }

    sealed record Increment(string? Type, Dictionary<string, string?>? Criterias, Dictionary<string, int>? Incs, int? After);

    /// Nothing is ever lowered here: the points of a member who leaves were taken when she left.
    Reply Increase(Call call)
    {
        var wish = call.Read<Increment>();
        if (wish.Type != Teams.Collection)
            throw new Refusal(Refused.NotAllowed, "only teams have scores to raise");
        int[] points = [Points(nameof(Team.Score)), Points(nameof(Team.WeeklyScore)), Points(nameof(Team.MonthlyScore))];
        if (points.Max() == 0 || teams.Get(wish.Criterias?.GetValueOrDefault("_id") ?? "") is not { } team)
            return new(0);
        var own = Members(call, team);
        var player = call.Text("PlayerId") ?? own.First();
        // An admin's game also brings the points of whoever it has let in, unless she has left before they came.
        if (!own.Contains(player) && !(own.Overlaps(team.Admins) && team.Players.Contains(player)))
            throw new Refusal(Refused.NotAllowed, "the caller brings nothing for this player");
        var counted = wish.After is { } after ? teams.CountedBeyond(after, player, points[0]) : 0;
        points = [.. points.Select(it => Math.Max(0, it - counted))];
        var before = team.Score;
        team.Raise(points[0], points[1], points[2], clock.GetUtcNow());
        // The score may have been full: what it did not take she has not brought.
        teams.Credit(player, team.Score - before);
        teams.Save(team);
        return new(1);

        int Points(string score) => Math.Clamp(wish.Incs?.GetValueOrDefault(score) ?? 0, 0, MostPoints);
    }

    HashSet<string> Members(Call call, Team team) =>
        accounts.OwnAmong(call, team.Players) is { Count: > 0 } own ? own : throw new Refusal(Refused.NotAllowed, "the caller is no member");
}

using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// The simulated players in events.
sealed class Rivals : IRivals
{
    const int Promoted = 5, Relegated = 5;

    /// Where friends may meet the same rivals, these are measured by so many first efforts at the most.
    const int MostBesideFriends = 3;

    /// Of what her team usually does: the part that its simulated members bring.
    const double MatesShare = 0.7;

    /// What each rival team ends with, as a multiple of what hers usually does.
    static readonly double[] TeamRace = [1.7, 1.4, 1.2, 1.05, 0.9, 0.75, 0.6, 0.4, 0.25];

    readonly GameContent _content;
    readonly EventCalendar _calendar;
    readonly Population _population;
    readonly Teams _teams;
    readonly Agenda _agenda;
    readonly EventGroups _groups;
    readonly Results _results;

    public Rivals(Documents documents, GameContent content, Population population, Teams teams, Agenda agenda)
    {
        _content = content;
        _calendar = new(content);
        _population = population;
        _teams = teams;
        _agenda = agenda;
        _groups = new(documents);
        _results = new(documents);
        agenda.On(Occasion.SeasonEnd, (end, _) => EndSeason(end.Detail), WhenOverdue.Kept);
    }

    public IEnumerable<EventRow> Fill(EventGroup group, EventRow founder, int keptSeats, bool friendsMayCome)
    {
        var luck = _agenda.LuckFor($"{group.EventId}");
        var taken = _groups.OfEvent(group.EventId).SelectMany(_groups.RowsIn).Where(it => it.IsRival).Select(it => it.Owner).ToHashSet();
        var lineup = new Lineup(_content, _population, group, taken, keptSeats, luck);
        if (group.Kind == EventKind.Race)
            return Race(group, founder, lineup);
        var usual = Usual(group, founder);
        // The first to come may do next to nothing, or claim a hundred times as much as her friends.
        if (friendsMayCome)
            usual = Math.Clamp(usual, _calendar.First(group), _calendar.First(group) * MostBesideFriends);
        if (group.Kind == EventKind.League)
            _agenda.Plan(new(group.End + EventGroup.Grace + 1, Occasion.SeasonEnd, Detail: group.Id));
        var rivals = group.Kind switch
        {
            EventKind.League or EventKind.Gate => lineup.Ladder(usual, _calendar.Weekly(group)!.Unlock),
            EventKind.Chest => lineup.Chest(_teams.Get(group.Team!)!, _calendar.Weekly(group)!.Goal),
            EventKind.TeamRace => lineup.Teams(_teams.All(), TeamRace.Take(group.Size - 1).Select(it => usual * it)),
            // All real teams meet the same others there.
            EventKind.Destination when taken.Count == 0 =>
                lineup.Teams(_teams.All(), Enumerable.Range(0, luck.Between(20, 60)).Select(it => usual * 2.4 * Math.Pow(0.9, it))),
            EventKind.City => lineup.Neighbours(founder.Owner),
            _ => [],
        };
        Welcome(group, founder, lineup);
        return rivals;
    }

    public void Welcome(EventGroup group, EventRow row)
    {
        if (group.Kind == EventKind.Race)
            BeginRace(group, row, _groups.RowsIn(group).Where(it => it.IsRival));
        else Welcome(group, row, new(_content, _population, group, [], 0, _agenda.LuckFor(row.Owner)));
    }

    public void Note(EventGroup group, EventRow row) => _results.Note(group, row);

    public EventRow Play(EventGroup group, EventRow row, long time)
    {
        var plan = RivalPlan.Of(row);
        if (group.Kind == EventKind.City)
            return Walk(row, plan, time);
        var played = row with { Shares = row.Shares == null ? null : new(row.Shares) };
        foreach (var run in plan.Runs)
            foreach (var gain in _population.Get(run.Person) is { } person ? run.Gains(person, plan).TakeWhile(it => it.Time <= time) : [])
            {
                played.Score += gain.Points;
                played.Updated = Math.Max(played.Updated, gain.Time);
                if (played.Shares is { } shares)
                    shares[run.Person] = shares.GetValueOrDefault(run.Person) + gain.Points;
            }
        return played;
    }

    double Usual(EventGroup group, EventRow row) => _results.Usual(group, row.Owner, _calendar.First(group), _calendar.Most(group));

    void Welcome(EventGroup group, EventRow row, Lineup lineup)
    {
        if (group.Kind is not (EventKind.League or EventKind.Gate or EventKind.TeamRace or EventKind.Destination))
            return;
        var runs = group.OfTeams && _teams.Get(row.Owner) is { } team ? lineup.Mates(team, Usual(group, row) * MatesShare, row.Joined) : [];
        if (runs.Count > 0)
            row.Plan = lineup.Plan(runs).Stored();
        _results.Begin(group, row.Owner, ofMates: runs.Sum(it => it.Points));
    }

    List<EventRow> Race(EventGroup group, EventRow founder, Lineup lineup)
    {
        var rivals = lineup.Race(founder.Owner, _calendar.Weekly(group)!.Goal, Tempo(group, founder));
        BeginRace(group, founder, rivals);
        return rivals;
    }

    double Tempo(EventGroup group, EventRow racer) => _results.Tempo(group, racer.Owner, _calendar.Weekly(group)!.Goal);

    void BeginRace(EventGroup group, EventRow racer, IEnumerable<EventRow> rivals)
    {
        var firstFinish = rivals.Select(it => RivalPlan.Of(it).Runs[0].Until).DefaultIfEmpty(group.End).Min();
        _results.Begin(group, racer.Owner, firstFinish: firstFinish, tempo: Tempo(group, racer));
    }

    /// A neighbour's score is the tile on which she stands.
    EventRow Walk(EventRow row, RivalPlan plan, long time)
    {
        var luck = new Luck(plan.Seed);
        var tiles = _content.Boards.Main.Count;
        var walked = row with { Score = luck.Between(0, tiles - 1) };
        for (var at = row.Joined; (at += luck.Between(Minute, 4 * Minute)) <= Math.Min(time, plan.Runs[0].Until - 1);)
        {
            walked.Score = (walked.Score + luck.Between(1, 6) + luck.Between(1, 6)) % tiles;
            walked.Updated = RivalPlan.Beat(plan.Seat, at);
        }
        return walked;
    }

    /// At the end of a season simulated players rise and fall in the league like everybody.
    void EndSeason(string? id)
    {
        if (_groups.Get(id) is not { } group)
            return;
        var table = _groups.RowsIn(group).Where(it => it.Joined <= group.End).Select(it => it.Plan == null ? it : Play(group, it, group.End))
            .OrderByDescending(it => it.Score).ThenBy(it => it.Updated).ToList();
        foreach (var (place, row) in table.Index())
            if (_population.Get(row.Owner) is { } person)
                _population.Change(person, it =>
                {
                    var change = place < Promoted ? 1 : place >= table.Count - Relegated ? -1 : 0;
                    it["TrailmoorLeagueLevel"] = Math.Clamp(group.SubId + change, 0, (int)_content.Settings["max_trailmoor_league_level"]);
                    it["TrailmoorLeagueSeasons"] = it.Whole("TrailmoorLeagueSeasons") + 1;
                    it["TrailmoorLeagueBestScore"] = Math.Max(it.Whole("TrailmoorLeagueBestScore"), row.Score);
                });
    }
}

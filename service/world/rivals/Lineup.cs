using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// Chooses the rivals of one new group and plans their scores. `taken` are those who play in this event already.
sealed class Lineup(GameContent content, Population population, EventGroup group, HashSet<string> taken, int keptSeats, Luck luck)
{
    const int LateJoiners = 5, LongestStride = 5;

    /// The best rival scores so many times what the player usually does, and each place less than the one before it.
    const double Best = 2.4;

    /// In minutes after the start.
    static readonly (int Soonest, int Latest)[] Finishes = [(50, 90), (90, 160), (150, 300), (240, 600)];

    readonly long _now = group.Made;
    int _seat;

    /// Who comes late has less time, and so have her rivals.
    public double TimeLeft => Math.Min((double)(group.End - _now) / (group.End - group.Start), 1);

    /// The usual effort ends on place 7, a third more on place 5.
    public List<EventRow> Ladder(double usual, string? unlock)
    {
        var league = group.Kind == EventKind.League;
        var opens = Profiles.Opens(content, unlock);
        var persons = Free().Select(it => (Person: it, Document: population.Document(it)))
            .OrderBy(it => taken.Contains(it.Person.Id)).ThenBy(it => it.Document.Whole("PlayerScore") < opens)
            .ThenBy(it => league ? Math.Abs(it.Document.Whole("TrailmoorLeagueLevel") - group.SubId) : 0).Select(it => it.Person).ToList();
        var rows = new List<EventRow>();
        foreach (var (turn, place) in luck.Shuffled(Enumerable.Range(0, group.Size - 1)).Index())
        {
            var late = turn < keptSeats + LateJoiners;
            var arrival = turn < keptSeats ? KeptArrival() : late ? _now + luck.Between(40, 19 * Minute) : _now;
            if (Take(persons, it => (!late || it.SessionAt(arrival) != null) && CanScore(it, arrival)) is not { } person)
                continue;
            if (league)
                population.Change(person, it => it["TrailmoorLeagueLevel"] = group.SubId);
            var points = usual * (1 + (league ? 0.05 * group.SubId : 0)) * TimeLeft * Best * Math.Pow(0.86, place) * luck.Between(0.92, 1.08);
            var joined = late ? arrival : EarlierVisit(person) ?? _now;
            rows.Add(Row(person.Id, joined, [new(person.Id, joined, group.End, (int)Math.Round(points), LongestStride)]));
        }
        return rows;
    }

    /// Each is playing when her time has come, and if possible from the start on. Like neighbours they have different faces, if possible.
    public List<EventRow> Race(string founder, int goal, double tempo)
    {
        var persons = Free();
        var faces = new HashSet<int> { population.FaceOf(founder) };
        var rows = new List<EventRow>();
        for (var place = 0; place < group.Size - 1; place++)
        {
            var joined = place < group.Size - 1 - keptSeats ? _now : KeptArrival();
            var (soonest, latest) = Finishes[Math.Min(place, Finishes.Length - 1)];
            // The last point may come one beat early. Two are added, since the quickest tempo halves them.
            var finish = joined + (long)(luck.Between(soonest * Minute + 2 * RivalPlan.Seats, latest * Minute) * tempo);
            var runners = persons.Where(it => it.SessionAt(finish) != null && it.SessionAt(finish - 10 * Minute) != null)
                .OrderBy(it => taken.Contains(it.Id)).ThenBy(it => faces.Contains(population.FaceOf(it.Id))).ThenBy(it => it.SessionAt(joined) == null);
            if (runners.FirstOrDefault() is not { } person)
                continue;
            persons.Remove(person);
            faces.Add(population.FaceOf(person.Id));
            rows.Add(Row(person.Id, joined, [new(person.Id, joined, finish, goal, 1)]));
        }
        return rows;
    }

    /// The simulated mates who help to fill a chest. They stop short of the goal, so that the player reaches it.
    public List<EventRow> Chest(Team team, int goal)
    {
        var comers = population.Among(team.Players).Where(it => it.PlayedLately(_now))
            .Select(it => (Person: it, Joined: EarlierVisit(it) ?? it.NextAwake(_now + 40, luck)))
            .Where(it => it.Joined < _now + Day && CanScore(it.Person, it.Joined)).ToList();
        var shares = Split(goal * 4 / 5, comers.Count);
        return [.. comers.Zip(shares, (it, points) => Row(it.Person.Id, it.Joined, [new(it.Person.Id, it.Joined, group.End, points, 1)]))];
    }

    /// Teams without a real member, which end with these totals.
    public List<EventRow> Teams(IEnumerable<Team> teams, IEnumerable<double> totals)
    {
        var free = luck.Shuffled(teams.Where(it => !population.HasRealMember(it))).OrderBy(it => taken.Contains(it.Id)).ToList();
        var rows = new List<EventRow>();
        foreach (var (turn, total) in luck.Shuffled(totals).Index())
        {
            var joined = group.Kind == EventKind.Destination ? group.Start : turn < keptSeats ? KeptArrival() : _now;
            if (Take(free, it => Scorers(it, joined).Count > 0) is { } team)
                rows.Add(Row(team.Id, joined, Runs(team, total, joined)) with { Shares = [] });
        }
        return rows;
    }

    /// What her mates bring to her team. A far place has one ranking for all, which has run since it opened, so they have been there before her.
    public List<Run> Mates(Team team, double total, long joined) =>
        Runs(team, total, group.Kind == EventKind.Destination ? Math.Max(group.Start, team.Founded) : joined);

    /// Shares a team's total among those of its simulated members who will play.
    List<Run> Runs(Team team, double total, long from)
    {
        var scorers = Scorers(team, from);
        var longest = group.Kind == EventKind.Destination ? LongestStride : 1;
        // Who wins little wins it one by one, or all of it would come at the end.
        return [.. scorers.Zip(Split((int)Math.Round(total * TimeLeft), scorers.Count),
            (it, points) => new Run(it.Id, from, group.End, points, Math.Clamp(points / 10, 1, longest)))];
    }

    /// Those who are playing and will stay for a while. They walk until they leave.
    /// On the board a piece is known by its face, so each has another one than the founder and those before her, if possible.
    public List<EventRow> Neighbours(string founder)
    {
        var persons = Free();
        var faces = new HashSet<int> { population.FaceOf(founder) };
        var rows = new List<EventRow>();
        for (var seat = 0; seat < group.Size - 1; seat++)
        {
            var joined = seat < keptSeats ? KeptArrival() : _now;
            if ((Take(persons, it => Stays(it) && !faces.Contains(population.FaceOf(it.Id))) ?? Take(persons, Stays)) is not { } person)
                continue;
            faces.Add(population.FaceOf(person.Id));
            rows.Add(Row(person.Id, joined, [new(person.Id, joined, person.SessionAt(joined)!.Value.End, 0, 0)]));

            bool Stays(Person person) => person.SessionAt(joined)?.End > joined + 20 * Minute;
        }
        return rows;
    }

    public RivalPlan Plan(List<Run> runs) => new(_seat++ % RivalPlan.Seats, luck.Seed(), runs);

    static T? Take<T>(List<T> choices, Predicate<T> fits) where T : class
    {
        var choice = choices.Find(fits);
        if (choice != null)
            choices.Remove(choice);
        return choice;
    }

    /// Who plays in this event already comes last: a guest with many journeys could leave nobody for the others.
    List<Person> Free() => [.. population.Shuffled(luck).Where(it => it.PlayedLately(_now)).OrderBy(it => taken.Contains(it.Id))];

    List<Person> Scorers(Team team, long from) => population.Among(team.Players).FindAll(it => it.PlayedLately(_now) && CanScore(it, from));

    bool CanScore(Person person, long from) => Run.Spells(person, from, group.End).Count > 0;

    long KeptArrival() => group.SeatsKeptUntil + luck.Between(40, 20 * Minute);

    /// When she last played, if the event was open then.
    long? EarlierVisit(Person person) => person.LastSession(_now) is { } session && session.Start >= group.Start ? session.Start : null;

    /// Uneven parts that add up to exactly the total.
    List<int> Split(int total, int parts)
    {
        var sum = 0.0;
        var marks = Enumerable.Range(0, parts).Select(_ => sum += luck.Between(0.3, 1.7)).ToList();
        var ends = marks.ConvertAll(it => (int)Math.Round(total * it / sum));
        return [.. ends.Select((end, part) => end - (part == 0 ? 0 : ends[part - 1]))];
    }

    EventRow Row(string owner, long joined, List<Run> runs)
    {
        var plan = Plan(runs);
        return new() { Group = group.Id, Owner = owner, Joined = joined, Updated = RivalPlan.Beat(plan.Seat, joined), IsRival = true, Plan = plan.Stored() };
    }
}

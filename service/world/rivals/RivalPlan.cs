namespace Wendlow.Server;

/// How the service plays a row. It is fixed when the row is made and never adapted, so reading changes nothing and the end stands by itself.
/// A player's row has one run, a team's one for each simulated member.
sealed record RivalPlan(int Seat, long Seed, List<Run> Runs)
{
    /// More than the rivals of any group.
    public const int Seats = 61;

    /// Every seat has its own seconds of the clock, so no two rivals ever score at once. The last of them up to this time.
    public static long Beat(int seat, long time) => time - (time - seat) % Seats;

    public static RivalPlan Of(EventRow row) => row.Plan.Deserialize<RivalPlan>(Json.Plain)!;

    public JsonObject Stored() => (JsonObject)JsonSerializer.SerializeToNode(this, Json.Plain)!;
}

/// A person wins `Points` between two times, evenly over the time that she plays, at most `Stride` at once.
sealed record Run(string Person, long From, long Until, int Points, int Stride)
{
    /// The parts of her sessions in which she can score, with room for the beat of her seat.
    public static List<(long Start, long End)> Spells(Person person, long from, long until) =>
    [
        .. person.Sessions(from, until).Select(it => (Start: Math.Max(it.Start, from) + RivalPlan.Seats, End: Math.Min(it.End - 1, until)))
            .Where(it => it.End > it.Start),
    ];

    public IEnumerable<Gain> Gains(Person person, RivalPlan plan)
    {
        var luck = new Luck(plan.Seed, person.Seed);
        var spells = Spells(person, From, Until);
        var waking = spells.Sum(it => it.End - it.Start);
        for (var won = 0; won < Points && waking > 0;)
        {
            var points = Math.Min(luck.Between(1, Stride), Points - won);
            won += points;
            yield return new(RivalPlan.Beat(plan.Seat, After(spells, waking * won / Points)), points);
        }
    }

    static long After(List<(long Start, long End)> spells, long played)
    {
        foreach (var (start, end) in spells)
        {
            if (played <= end - start)
                return start + played;
            played -= end - start;
        }
        return spells[^1].End;
    }
}

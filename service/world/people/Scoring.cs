using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// Credits persons and their teams with what they have won. All scores come from the same gains, and nothing is ever lowered.
sealed class Scoring(Population population, Profiles profiles, Teams teams)
{
    const long LoggedTime = 7 * Day;

    /// The periods roll with the first gain. A real game rolls them at its start already.
    public static void Add(JsonObject document, List<Gain> gains)
    {
        var total = document.Whole("PlayerScore");
        var week = new Tally(document.Whole("WeeklyPeriod"), document.Whole("WeeklyScore"));
        var month = new Tally(document.Whole("MonthlyPeriod"), document.Whole("MonthlyScore"));
        var last = document.Number("PlayerScoreTimestamp");
        foreach (var (time, points) in ByDay(gains))
        {
            total += points;
            week = week.Add(Periods.Week(Time(time)), points);
            month = month.Add(Periods.Month(Time(time)), points);
            last = time;
        }
        document["PlayerScore"] = total;
        document["PlayerScoreTimestamp"] = last;
        document["WeeklyPeriod"] = week.Period;
        document["WeeklyScore"] = week.Score;
        document["MonthlyPeriod"] = month.Period;
        document["MonthlyScore"] = month.Score;
    }

    public void Advance(long from, long to)
    {
        var news = new Dictionary<string, TeamNews>();
        foreach (var person in population.All.Where(it => it.Sessions(from, to).Any()))
            population.Change(person, document =>
            {
                var gains = person.Gains(from, to);
                Add(document, gains);
                profiles.Complete(person, document, to);
                if (gains.Count == 0 || document.Text("TeamId") is not { } id)
                    return;
                if (!news.TryGetValue(id, out var told))
                    news[id] = told = new(teams.Get(id));
                if (told.Team?.Players.Contains(person.Id) != true)
                    return;
                told.Gains.AddRange(ByDay(gains));
                // Only a real member reads the log as it grows.
                if (population.HasRealMember(told.Team))
                    told.Log.AddRange(Deeds.Of(person, gains.FindAll(it => it.Time > to - LoggedTime), document.Whole("PlayerScore"), profiles.Journeys));
            });
        foreach (var told in news.Values.Where(it => it.Gains.Count > 0))
            Credit(told, to);
    }

    /// One gain for each day in UTC, at the time of its last. Weeks and months end between days.
    static List<Gain> ByDay(List<Gain> gains)
    {
        var days = new List<Gain>();
        foreach (var gain in gains)
            if (days is [.., var sum] && sum.Time / Day == gain.Time / Day)
                days[^1] = gain with { Points = sum.Points + gain.Points };
            else days.Add(gain);
        return days;
    }

    void Credit(TeamNews news, long now)
    {
        var team = news.Team!;
        news.Gains.Sort((one, other) => one.Time.CompareTo(other.Time));
        // A real member may have scored since, and the team must not be taken back into a week that is closed.
        foreach (var (time, points) in ByDay(news.Gains))
            team.Raise(points, points, points, Time(Math.Max(time, team.ScoreTimestamp)));
        team.AddToLog(news.Log, Time(now));
        teams.Save(team);
    }

    readonly record struct Tally(int Period, int Score)
    {
        public Tally Add(int period, int points) => new(period, (period == Period ? Score : 0) + points);
    }

    sealed record TeamNews(Team? Team)
    {
        public List<Gain> Gains { get; } = [];
        public List<TeamLogEntry> Log { get; } = [];
    }
}

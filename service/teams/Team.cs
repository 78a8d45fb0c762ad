using System.Text.Json.Serialization;

namespace Wendlow.Server;

/// A team as it is stored. Everybody may read all of it. What it calls a level is a number of points.
sealed class Team
{
    const int LongestLog = 200;

    /// What lists of teams tell of each. The log is long, and only a team's own page shows it.
    public static readonly IReadOnlyList<string> Listed =
        [.. typeof(Team).GetProperties().Select(it => it.Name).Except([nameof(Id), nameof(Leader), nameof(TeamLogEntries)])];

    [JsonPropertyName("_id")] public string Id { get; set; } = "";
    public string TeamTag { get; set; } = "";

    public string Name { get; set; } = "";
    public string Description { get; set; } = "";
    public int Avatar { get; set; }
    public int MinLevel { get; set; }
    public bool Public { get; set; }
    public string CreatorCountryCode { get; set; } = "US";
    public long CountryChangedTimestamp { get; set; }

    /// 0 when it came with the world, or before this was kept.
    public long Founded { get; set; }

    /// In the order in which they came. Only `Teams` changes the three lists.
    public List<string> Players { get; set; } = [];
    public List<string> PendingPlayers { get; set; } = [];
    public List<string> Admins { get; set; } = [];
    public int Members => Players.Count;

    [JsonIgnore] public string? Leader => Admins.FirstOrDefault();

    public int Score { get; set; }
    public long ScoreTimestamp { get; set; }
    public int WeeklyScore { get; set; }
    public int WeeklyPeriod { get; set; }
    public int MonthlyScore { get; set; }
    public int MonthlyPeriod { get; set; }
    public int LastWeeklyScore { get; set; }
    public float LastWeeklyShare { get; set; }
    public int LastMonthlyScore { get; set; }
    public float LastMonthlyShare { get; set; }

    /// Group ids by event id.
    public Dictionary<long, string> JoinedEventsGroups { get; set; } = [];

    /// The oldest first.
    public List<TeamLogEntry> TeamLogEntries { get; set; } = [];

    public bool Lists(string player) => Players.Contains(player) || PendingPlayers.Contains(player);

    /// Closes the week and the month if they are over, and says whether one was.
    public bool RollPeriods(DateTimeOffset now)
    {
        var week = Periods.Week(now);
        var month = Periods.Month(now);
        if (week == WeeklyPeriod && month == MonthlyPeriod)
            return false;
        if (week != WeeklyPeriod)
        {
            LastWeeklyScore = WeeklyScore;
            LastWeeklyShare = Share(WeeklyScore);
            WeeklyScore = 0;
            WeeklyPeriod = week;
        }
        if (month != MonthlyPeriod)
        {
            LastMonthlyScore = MonthlyScore;
            LastMonthlyShare = Share(MonthlyScore);
            MonthlyScore = 0;
            MonthlyPeriod = month;
        }
        return true;
    }

    /// Points just won count in all three scores; those that a newcomer brings may count in the first alone.
    public void Raise(int total, int weekly, int monthly, DateTimeOffset now)
    {
        RollPeriods(now);
        Score = int.CreateSaturating((long)Score + total);
        WeeklyScore = int.CreateSaturating((long)WeeklyScore + weekly);
        MonthlyScore = int.CreateSaturating((long)MonthlyScore + monthly);
        ScoreTimestamp = now.ToUnixTimeSeconds();
    }

    /// Takes the entries that are new, and lets go of what has expired. What somebody did before she came is no news here. Returns those that it took.
    public List<TeamLogEntry> AddToLog(IEnumerable<TeamLogEntry> entries, DateTimeOffset now)
    {
        var known = TeamLogEntries.Select(it => it.Key).ToHashSet();
        var fresh = entries.Where(it => !it.HasExpired(now) && known.Add(it.Key)).ToList();
        var joined = TeamLogEntries.Concat(fresh).Where(it => it.Type == TeamLogType.Joined).ToLookup(it => it.PlayerName, it => it.TimeStamp);
        var added = fresh.FindAll(it => it.IsOfCrew || joined[it.PlayerName].All(time => time <= it.TimeStamp));
        TeamLogEntries = [.. TeamLogEntries.Where(it => !it.HasExpired(now)).Concat(added).OrderBy(it => it.TimeStamp).TakeLast(LongestLog)];
        return added.FindAll(TeamLogEntries.Contains);
    }

    float Share(int score) => Members > 0 ? (float)score / Members : 0;
}

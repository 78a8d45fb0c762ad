namespace LiveOps;

/// What every team has, whatever the game. The properties' names are stored and never change.
/// Of a changed record the service takes only the leader's settings and new lines of the log. Members and scores it keeps by itself.
public class BaseTeamData
{
    /// The record as the service last had it, if this copy came from there.
    JObject? _stored;

    /// Six letters and digits that no other team has. `FindTeamsByTeamTag` finds it by them, but no screen asks for them yet.
    public string? TeamTag { get; set; }

    [JsonProperty("_id"), JsonConverter(typeof(MongoIdConverter))] public string? Id { get; set; }
    public string? Name { get; set; }

    /// The first one leads the team.
    public List<string>? Admins { get; set; }

    public List<string>? PendingPlayers { get; set; }

    /// In the order in which they came.
    public List<string>? Players { get; set; }

    /// Group ids by event id.
    public Dictionary<long, string?>? JoinedEventsGroups { get; set; }

    /// The points, not the level, that a player needs to join.
    public int MinLevel { get; set; }

    /// Anybody may join without asking.
    public bool Public { get; set; }

    public int Members { get; set; }
    public int Score { get; set; }

    /// Unix seconds of the last gain: of two teams with one score, the one that had it first ranks higher.
    public long ScoreTimestamp { get; set; }

    // A share is the score divided by the members.
    public int LastWeeklyScore { get; set; }
    public float LastWeeklyShare { get; set; }
    public int WeeklyScore { get; set; }
    public int WeeklyPeriod { get; set; }
    public int LastMonthlyScore { get; set; }
    public float LastMonthlyShare { get; set; }
    public int MonthlyScore { get; set; }
    public int MonthlyPeriod { get; set; }

    /// The country in whose lists it stands.
    public string? CreatorCountryCode { get; set; }

    public static List<string> GetBaseTeamFindFields() =>
    [
        "_id", "TeamTag", "Name", "Admins", "PendingPlayers", "MinLevel", "Players", "Public", "Members", "Score",
        "WeeklyScore", "WeeklyPeriod", "MonthlyScore", "MonthlyPeriod", "CreatorCountryCode", "JoinedEventsGroups",
    ];

    public bool IsAdmin(string id) => Admins?.Contains(id) == true;

    public bool IsLeader(string id) => Admins is [var leader, ..] && leader == id;

    public bool HasJoinedTeamEvent(TeamGameEvent? teamEvent) => teamEvent != null && JoinedEventsGroups?.GetValueOrDefault(teamEvent.Id) != null;

    /// Empty for an event that the team has not joined.
    public string GetJoinedTeamEventGroup(TeamGameEvent? teamEvent) => HasJoinedTeamEvent(teamEvent) ? JoinedEventsGroups![teamEvent!.Id]! : "";

    /// Changes this copy only, not the team at the service.
    public void SetJoinedTeamEventGroup(TeamGameEvent? teamEvent, string? groupId)
    {
        if (teamEvent != null && !string.IsNullOrEmpty(groupId))
            (JoinedEventsGroups ??= [])[teamEvent.Id] = groupId;
    }

    internal bool Lists(string id) => Players?.Contains(id) == true || PendingPlayers?.Contains(id) == true;

    internal void MarkStored() => _stored = JObject.FromObject(this);

    /// What differs from the stored record, and of lists only what is new. The rest may be out of date, and would undo what others have done.
    internal JObject Changes() => new(JObject.FromObject(this).Properties()
        .Where(member => !JToken.DeepEquals(member.Value, _stored?[member.Name]))
        .Select(member => member.Value is JArray list && _stored?[member.Name] is JArray before
            ? new JProperty(member.Name, new JArray(list.Where(item => !before.Any(known => JToken.DeepEquals(known, item)))))
            : member));

    /// Closes the week and the month if they are over, and says whether one was. The week's number may fall in January, so any other is a later one.
    /// The service does the same to its own record, so what changes here has to change there.
    internal bool RollPeriods(DateTime now)
    {
        var week = now.GetWeekPeriodInt();
        var month = now.GetMonthPeriodInt();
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

    float Share(int score) => Members > 0 ? (float)score / Members : 0;
}

/// Holds nothing so far: a team keeps its groups in `JoinedEventsGroups`.
public sealed class TeamJoinedGroupsData;

using System.Globalization;

namespace Olvix;

/// The player's scores, and where they place her among the others.
public partial class UserDataManager<T>
{
    /// What a row of a ranking needs of a document.
    public static List<string> UserDataMinFields =>
        ["_id", "Username", "CountryCode", "FacebookId", "AppleId", "DiscordId", "PlayerScore", "WeeklyScore", "MonthlyScore"];

    /// The score as it is stored.
    public int GetPlayerScore() => Data.PlayerScore;

    public static int GetCurrentPlayerScore(TopListPeriodType periodType) => periodType switch
    {
        TopListPeriodType.AllTime => Data.PlayerScore,
        TopListPeriodType.Weekly => Data.WeeklyScore,
        TopListPeriodType.Monthly => Data.MonthlyScore,
        _ => 0,
    };

    public static int GetWeeklyPeriod() => Data.WeeklyPeriod;

    public static int GetMonthlyPeriod() => Data.MonthlyPeriod;

    /// A new week or month begins with a score of 0.
    public static void RefreshPeriods()
    {
        if (!HasData)
            return;
        var week = OlvixApi.AssumedBackendTime.GetWeekPeriodInt();
        if (Data.WeeklyPeriod != week)
            Change(it =>
            {
                it.WeeklyPeriod = week;
                it.WeeklyScore = 0;
            });
        var month = OlvixApi.AssumedBackendTime.GetMonthPeriodInt();
        if (Data.MonthlyPeriod != month)
            Change(it =>
            {
                it.MonthlyPeriod = month;
                it.MonthlyScore = 0;
            });
    }

    /// How many players have more, so 0 is the top. -1 when the service refuses.
    public static async Task<int> GetPlayerRank(bool regional, TopListPeriodType period)
    {
        var filter = RankingFilter(regional, period);
        filter[ScoreField(period)] = "$gt " + GetCurrentPlayerScore(period).ToString(CultureInfo.InvariantCulture);
        var reply = await OlvixApi.SendRequest(OlvixApi.BuildCustomRequest<int>(CountQuery.Build(DataKeys.Player, filter), "count"));
        return reply.Success ? reply.Data : -1;
    }

    /// The best first, and of two with the same score the one who had it first. None when the service refuses.
    public static async Task<List<T>?> GetRankedPlayers(bool regional, TopListPeriodType period, int skip, int limit)
    {
        var order = new Dictionary<string, int> { [ScoreField(period)] = -1, [nameof(BaseUserData.PlayerScoreTimestamp)] = 1 };
        var team = new AggregateQueryLookup { From = "teams", LocalField = nameof(BaseUserData.TeamId), ForeignField = "_id", As = "teams" };
        var query = AggregateQuery.Build(DataKeys.Player, RankingFilter(regional, period), order, limit, [team], UserDataMinFields);
        query.Skip = skip;
        return await OlvixApi.SendRequest(OlvixApi.BuildCustomRequest<List<T>>(query, "aggregate")) is { Success: true } reply ? reply.Data : null;
    }

    /// Developers see everybody, players only each other.
    static Dictionary<string, object?> RankingFilter(bool regional, TopListPeriodType period)
    {
        // Who has won nothing this week would be shown last week's list.
        if (period != TopListPeriodType.AllTime)
            RefreshPeriods();
        var filter = new Dictionary<string, object?>();
        if (!HasDevMode)
            filter["useDevMode"] = false;
        if (regional)
            filter[nameof(BaseUserData.CountryCode)] = GetCountryStatic().Code;
        if (period == TopListPeriodType.Monthly)
            filter[nameof(BaseUserData.MonthlyPeriod)] = GetMonthlyPeriod();
        if (period == TopListPeriodType.Weekly)
            filter[nameof(BaseUserData.WeeklyPeriod)] = GetWeeklyPeriod();
        return filter;
    }

    static string ScoreField(TopListPeriodType period) => period switch
    {
        TopListPeriodType.Weekly => nameof(BaseUserData.WeeklyScore),
        TopListPeriodType.Monthly => nameof(BaseUserData.MonthlyScore),
        _ => nameof(BaseUserData.PlayerScore),
    };
}

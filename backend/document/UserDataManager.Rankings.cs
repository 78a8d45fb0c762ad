namespace Olvix;

/// The player's scores, and where they place her among the others.
public partial class UserDataManager<T>
{
    const string DefaultCountry = "US";

    /// What a row of a ranking needs of a document. The ids of sign-ins come only with her own.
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
    public static Task<int> GetPlayerRank(bool regional, TopListPeriodType period) =>
        Rankings.CountAbove(DataKeys.Player, RankingFilter(regional, period), ScoreField(period), GetCurrentPlayerScore(period));

    /// None when the service refuses.
    public static Task<List<T>?> GetRankedPlayers(bool regional, TopListPeriodType period, int skip, int limit) =>
        Rankings.Players<T>(RankingFilter(regional, period), RankingOrder(period), skip, limit, UserDataMinFields);

    /// The best first, and of two with the same score the one who had it first.
    public static Dictionary<string, int> RankingOrder(TopListPeriodType period) =>
        new() { [ScoreField(period)] = -1, [nameof(BaseUserData.PlayerScoreTimestamp)] = 1 };

    /// Developers see everybody, players only each other.
    public static Dictionary<string, object?> RankingFilter(bool regional, TopListPeriodType period)
    {
        // Who has won nothing this week would be shown last week's list.
        if (period != TopListPeriodType.AllTime)
            RefreshPeriods();
        var filter = new Dictionary<string, object?>();
        if (!HasDevMode)
            filter["useDevMode"] = false;
        if (regional)
            filter[nameof(BaseUserData.CountryCode)] = GetCountryStatic().Code is { Length: > 0 } code ? code : DefaultCountry;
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

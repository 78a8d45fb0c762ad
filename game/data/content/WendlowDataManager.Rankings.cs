/*
 * Answers two kinds of question, a rank and a page of a toplist, for scores and for streaks. Each
 * builds a filter for those who are compared and names the field that decides, then leaves the
 * work to Rankings; the player's own score rank comes from WendlowUserDataManager. Ranks start at
 * 0, so someone with three others ahead has rank 3.
 */
namespace Wendlow;

/// Where the player stands among the others. A rank is the number of those who have more, or -1; a page that is refused is none.
public sealed partial class WendlowDataManager
{
    /// <summary>
    /// The dot leads into the streak data inside the player's document. Counting and sorting share
    /// this path, so that rank and toplist go by the same value.
    /// </summary>
    const string StreakField = "DailyStreakData.CurrentStreak";

    static Dictionary<string, object?> AllPlayers => WendlowUserDataManager.RankingFilter(regional: false, TopListPeriodType.AllTime);

    public Task<int> GetPlayerRank(bool regional, TopListPeriodType period) => WendlowUserDataManager.GetPlayerRank(regional, period);

    public async Task<int> GetTeamRank(bool regional, TopListPeriodType period)
    {
        var teams = WendlowManager.TeamsManager;
        // The team's scores and periods are read below and should be fresh. Membership is checked
        // again afterwards, as the refresh may have ended it.
        if (teams.InTeam)
            await teams.RefreshMyTeam();
        if (!teams.InTeam || teams.MyTeam is not { } team)
            return -1;
        // Left empty, it compares the team with all others.
        var filter = new Dictionary<string, object?>();
        if (regional)
            filter[nameof(team.CreatorCountryCode)] = team.CreatorCountryCode;
        // Only teams whose score belongs to the same week are compared, so that points from
        // another week do not count against this one.
        if (period == TopListPeriodType.Weekly)
            filter[nameof(team.WeeklyPeriod)] = team.WeeklyPeriod;
        if (period == TopListPeriodType.Monthly)
            filter[nameof(team.MonthlyPeriod)] = team.MonthlyPeriod;
        // Field and score have to be of the same period. The names of the properties serve as
        // field names in the query, so renaming one changes what is asked.
        var (field, score) = period switch
        {
            TopListPeriodType.Weekly => (nameof(team.WeeklyScore), team.WeeklyScore),
            TopListPeriodType.Monthly => (nameof(team.MonthlyScore), team.MonthlyScore),
            _ => (nameof(team.Score), team.Score),
        };
        return await Rankings.CountAbove("teams", filter, field, score);
    }

    public Task<List<WendlowToplistUserData>?> GetRankedPlayers(bool regional, TopListPeriodType period, int skip, int limit) =>
        Toplist(WendlowUserDataManager.RankingFilter(regional, period), WendlowUserDataManager.RankingOrder(period), skip, limit);

    /// <summary>
    /// A player without streak data counts as 0, so everybody with a streak is ahead of her.
    /// </summary>
    public Task<int> GetPlayerStreakRank() =>
        Rankings.CountAbove(DataKeys.Player, AllPlayers, StreakField, WendlowUserDataManager.GetDailyStreak()?.CurrentStreak ?? 0);

    public Task<List<WendlowToplistUserData>?> GetStreakToplist(int skip, int limit) => Toplist(AllPlayers, new() { [StreakField] = -1 }, skip, limit);

    static Task<List<WendlowToplistUserData>?> Toplist(Dictionary<string, object?> filter, Dictionary<string, int> order, int skip, int limit) =>
        Rankings.Players<WendlowToplistUserData>(filter, order, skip, limit, WendlowTeamData.GetPlayerFindFields());
}

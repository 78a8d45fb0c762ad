namespace Wendlow;

/// Where the player stands among the others. A rank is the number of those who have more, or -1; a page that is refused is none.
public sealed partial class WendlowDataManager
{
    const string StreakField = "DailyStreakData.CurrentStreak";

    static Dictionary<string, object?> AllPlayers => WendlowUserDataManager.RankingFilter(regional: false, TopListPeriodType.AllTime);

    public Task<int> GetPlayerRank(bool regional, TopListPeriodType period) => WendlowUserDataManager.GetPlayerRank(regional, period);

    public Task<List<WendlowToplistUserData>?> GetRankedPlayers(bool regional, TopListPeriodType period, int skip, int limit) =>
        Toplist(WendlowUserDataManager.RankingFilter(regional, period), WendlowUserDataManager.RankingOrder(period), skip, limit);

    public Task<int> GetPlayerStreakRank() =>
        Rankings.CountAbove(DataKeys.Player, AllPlayers, StreakField, WendlowUserDataManager.GetDailyStreak()?.CurrentStreak ?? 0);

    public Task<List<WendlowToplistUserData>?> GetStreakToplist(int skip, int limit) => Toplist(AllPlayers, new() { [StreakField] = -1 }, skip, limit);

    static Task<List<WendlowToplistUserData>?> Toplist(Dictionary<string, object?> filter, Dictionary<string, int> order, int skip, int limit) =>
        Rankings.Players<WendlowToplistUserData>(filter, order, skip, limit, WendlowTeamData.GetPlayerFindFields());
}

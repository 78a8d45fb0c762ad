/*
 * Supplies the shared ranking list with daily streaks: rows come in pieces by skip and limit, the
 * player's rank is asked for separately, and her own row is known by its player id.
 */
namespace Wendlow;

/// The players whose streaks are the longest.
public sealed class TrailmoorStreakScrollerViewPool() : RankingScrollerViewPool<PlayerLeaderboardCellView, WendlowToplistUserData>(() => new(dailyStreak: true))
{
    protected override WendlowToplistUserData OwnRow => WendlowUserDataManager.ToplistData;

    protected override Task<List<WendlowToplistUserData>?> GetRows(int skip, int limit) => WendlowManager.DataManager.GetStreakToplist(skip, limit);

    protected override Task<int> GetOwnRank() => WendlowManager.DataManager.GetPlayerStreakRank();

    protected override bool IsOwn(WendlowToplistUserData row) => row.PlayerId == WendlowUserDataManager.PlayerID;
}

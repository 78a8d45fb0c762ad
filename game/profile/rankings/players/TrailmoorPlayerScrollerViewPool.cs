/*
 * Feeds the players' ranking from the data manager, by region and period, and takes her own row
 * from the local user data.
 */
namespace Wendlow;

/// The players with the most points.
public sealed class TrailmoorPlayerScrollerViewPool() : RankingScrollerViewPool<PlayerLeaderboardCellView, WendlowToplistUserData>(() => new())
{
    protected override WendlowToplistUserData OwnRow => WendlowUserDataManager.ToplistData;

    protected override Task<List<WendlowToplistUserData>?> GetRows(int skip, int limit) =>
        WendlowManager.DataManager.GetRankedPlayers(IsRegional, Period, skip, limit);

    protected override Task<int> GetOwnRank() => WendlowManager.DataManager.GetPlayerRank(IsRegional, Period);

    /// <summary>
    /// Compared by id, since `OwnRow` and a fetched row may be different objects.
    /// </summary>
    protected override bool IsOwn(WendlowToplistUserData row) => row.PlayerId == WendlowUserDataManager.PlayerID;
}

namespace Wendlow;

/// The teams with the most points. Without a team of her own nothing is pinned.
public sealed class TrailmoorTeamScrollerViewPool() : ChosenRankingScrollerViewPool<TeamLeaderboardCellView, WendlowTeamData>(() => new())
{
    protected override bool HasOwnRow => WendlowManager.TeamsManager.InTeam;
    protected override WendlowTeamData? OwnRow => HasOwnRow ? WendlowManager.TeamsManager.MyTeam : null;

    protected override Task<List<WendlowTeamData>?> GetRows(int skip, int limit) => WendlowManager.TeamsManager.GetRankedTeams(IsRegional, Period, skip, limit);

    protected override Task<int> GetOwnRank() => WendlowManager.DataManager.GetTeamRank(IsRegional, Period);

    protected override bool IsOwn(WendlowTeamData row) => row.Id == WendlowManager.TeamsManager.TeamId;
}

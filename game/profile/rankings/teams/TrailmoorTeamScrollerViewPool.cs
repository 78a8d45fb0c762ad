using static Wendlow.TeamCalls;

namespace Wendlow;

/// The teams with the most points. Hers is pinned where it stands, but not among those of a country that is not its own.
public sealed class TrailmoorTeamScrollerViewPool() : RankingScrollerViewPool<TeamLeaderboardCellView, WendlowTeamData>(() => new())
{
    protected override bool HasOwnRow => Teams.InTeam && (!IsRegional || Teams.MyTeam?.CreatorCountryCode == Teams.MyCountry);
    protected override WendlowTeamData? OwnRow => HasOwnRow ? Teams.MyTeam : null;

    protected override Task<List<WendlowTeamData>?> GetRows(int skip, int limit) => Teams.GetRankedTeams(IsRegional, Period, skip, limit);

    protected override Task<int> GetOwnRank() => WendlowManager.DataManager.GetTeamRank(IsRegional, Period);

    protected override bool IsOwn(WendlowTeamData row) => row.Id == Teams.TeamId;
}

namespace Wendlow;

/// By the team's share of last month.
public sealed class TeamLastMonthShareSegmentationProvider : TeamSegmentationProvider
{
    protected override double FigureOf(WendlowTeamData team) => team.LastMonthlyShare;
}

namespace Wendlow;

/// By the team's points of last month, shared out among its members.
public sealed class TeamLastMonthShareSegmentationProvider : TeamSegmentationProvider
{
    protected override double FigureOf(WendlowTeamData team) => team.LastMonthlyShare;
}

namespace Wendlow;

/// By the team's share of last week.
public sealed class TeamLastWeekShareSegmentationProvider : TeamSegmentationProvider
{
    protected override double FigureOf(WendlowTeamData team) => team.LastWeeklyShare;
}

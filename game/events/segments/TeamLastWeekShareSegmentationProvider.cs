namespace Wendlow;

/// By the team's points of last week, shared out among its members.
public sealed class TeamLastWeekShareSegmentationProvider : TeamSegmentationProvider
{
    protected override double FigureOf(WendlowTeamData team) => team.LastWeeklyShare;
}

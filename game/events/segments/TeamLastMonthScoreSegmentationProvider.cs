namespace Wendlow;

/// Goes by last week's points, not by the month's. All games have to choose by the same figure, or their teams never meet.
public sealed class TeamLastMonthScoreSegmentationProvider : TeamSegmentationProvider
{
    protected override double FigureOf(WendlowTeamData team) => team.LastWeeklyScore;
}

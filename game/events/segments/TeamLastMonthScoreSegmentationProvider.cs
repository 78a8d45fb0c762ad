namespace Wendlow;

/// Goes by last week's points in spite of its name: all games have to arrive at the same segment, or their teams never meet.
public sealed class TeamLastMonthScoreSegmentationProvider : TeamSegmentationProvider
{
    protected override double FigureOf(WendlowTeamData team) => team.LastWeeklyScore;
}

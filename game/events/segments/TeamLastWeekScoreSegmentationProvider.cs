namespace Wendlow;

/// By the team's points of last week.
public sealed class TeamLastWeekScoreSegmentationProvider : TeamSegmentationProvider
{
    protected override double FigureOf(WendlowTeamData team) => team.LastWeeklyScore;
}

namespace Wendlow;

/// Lets teams meet that have done about equally well of late. No event has one yet.
public abstract class TeamSegmentationProvider : ISegmentationProvider
{
    /// The highest that the team reaches counts; of equal ones the first.
    public IReadOnlyList<MinGroupSegment> Segments { get; set; } = [];

    public int GetSegment() => WendlowManager.TeamsManager is { InTeam: true, MyTeam: { } team } ? SegmentOf(team) : 0;

    public int SegmentOf(WendlowTeamData team) => Segments.Where(it => it.MinValue <= FigureOf(team)).MaxBy(it => it.MinValue)?.Segment ?? 0;

    protected abstract double FigureOf(WendlowTeamData team);
}

public sealed record MinGroupSegment(int MinValue, int Segment);

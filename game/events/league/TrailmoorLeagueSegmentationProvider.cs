namespace Wendlow;

/// Lets only players of one rank meet.
public sealed class TrailmoorLeagueSegmentationProvider : ISegmentationProvider
{
    public int GetSegment() => WendlowUserDataManager.UserData?.TrailmoorLeagueLevel ?? 0;
}

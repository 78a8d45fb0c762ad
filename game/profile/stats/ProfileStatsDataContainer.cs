namespace Wendlow;

/// All that a profile counts.
public sealed class ProfileStatsDataContainer
{
    public IReadOnlyList<ProfileStatsData> Data { get; set; } = [];
}

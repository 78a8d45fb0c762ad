namespace Wendlow;

/// All that a profile counts.
public sealed class ProfileStatsDataContainer
{
    /// In the order in which they stand under their headings.
    public IReadOnlyList<ProfileStatsData> Data { get; set; } = [];
}

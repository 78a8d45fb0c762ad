namespace Wendlow;

/// The small daily presents: one for nothing, and some for advertisements. Times are Unix seconds, 0 while no wait runs.
public sealed class DailyShortRewardUserData
{
    public long FreeItemCooldownEnds { get; set; }

    /// When the advertisements are counted from 0 again.
    public long AdItemCooldownEnds { get; set; }
    public int AdsClaimed { get; set; }
    public bool FreeClaimed { get; set; }
}

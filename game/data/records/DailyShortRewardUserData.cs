namespace Wendlow;

/// A count of small daily presents: one for nothing, and some for advertisements. Times are Unix seconds, 0 while no wait runs.
/// The shop's daily gifts are not kept here: their offer is an item type, and its balance counts them.
public sealed class DailyShortRewardUserData
{
    public long FreeItemCooldownEnds { get; set; }

    /// When the advertisements are counted from 0 again.
    public long AdItemCooldownEnds { get; set; }
    public int AdsClaimed { get; set; }
    public bool FreeClaimed { get; set; }
}

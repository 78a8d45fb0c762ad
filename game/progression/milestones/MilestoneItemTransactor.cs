namespace Wendlow;

/// Which milestones have been reached, and which claimed.
public sealed class MilestoneItemTransactor : CappedItemTransactor<MilestoneCurrencyItem>
{
    public MilestoneItemTransactor() => DevMenuCategory = "Milestones";
}

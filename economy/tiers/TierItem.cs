namespace Tallymar;

/// One goal of a tiered currency.
public sealed class TierItem
{
    public int TierGoal { get; init; }
    public TierReward TierReward { get; init; } = new();

    /// One for each place where the tier is shown, the usual one first.
    public IReadOnlyList<IItemVisualConfig> TierVisualConfigs { get; init; } = [];
}

namespace Tallymar;

/// One goal of a tiered currency.
public sealed class TierItem
{
    /// The whole balance that it takes, not what is added to the goal before.
    public int TierGoal { get; init; }
    public TierReward TierReward { get; init; } = new();

    /// One for each place where the tier is shown, the usual one first.
    public IReadOnlyList<IItemVisualConfig> TierVisualConfigs { get; init; } = [];
}

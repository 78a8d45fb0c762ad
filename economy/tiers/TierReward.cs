namespace Tallymar;

/// What a goal brings.
public sealed class TierReward
{
    public List<EconomyItemReward> Rewards { get; init; } = [];

    /// New items each time.
    public List<IEconomyItem> EconomyItems() => [.. Rewards.Select(reward => reward.EconomyItem())];
}

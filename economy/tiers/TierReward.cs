namespace Tallymar;

/// What a goal brings.
public sealed class TierReward
{
    public List<EconomyItemReward> Rewards { get; init; } = [];

    /// The same as `Rewards`.
    public List<EconomyItemReward> GetItemReward() => Rewards;

    /// At this place, or with an index below 0 at the end.
    public void AddReward(EconomyItemReward reward, int index = -1) => Rewards.Insert(index >= 0 ? index : Rewards.Count, reward);

    /// New items each time.
    public List<IEconomyItem> EconomyItems() => [.. Rewards.Select(reward => reward.EconomyItem())];
}

/*
 * Keeps a goal's rewards and creates their items on demand.
 */
namespace Tallymar;

public sealed class TierReward
{
    public List<EconomyItemReward> Rewards { get; init; } = [];

    public List<EconomyItemReward> GetItemReward() => Rewards;

    /// <summary>
    /// A negative index appends, 0 puts the reward first, and one above the count throws.
    /// </summary>
    public void AddReward(EconomyItemReward reward, int index = -1) => Rewards.Insert(index >= 0 ? index : Rewards.Count, reward);

    public List<IEconomyItem> EconomyItems() => [.. Rewards.Select(reward => reward.EconomyItem())];
}

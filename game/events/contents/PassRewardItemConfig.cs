namespace Wendlow;

/// A bar that buys one reward after the other: its level is the place of the next reward, its cap what that costs. No event has one yet.
public sealed class PassRewardItemConfig : CappedByLevelItemConfig
{
    public IReadOnlyList<EconomyItemReward> Rewards { get; set; } = [];

    /// Where it goes on after the last reward.
    public int RepeatAtRewardIndex { get; set; }

    public IEconomyItem GetReward(Economy economy) => Rewards[PointAt(economy, economy.AmountOf(ReferenceItem))].EconomyItem();

    /// Takes the full bar. Giving the reward is up to the caller.
    public IEconomyItem ClaimTier(Economy economy)
    {
        var pointer = PointAt(economy, economy.AmountOf(ReferenceItem));
        economy.RemoveItem(Create(MaxAmount(pointer)));
        PointAt(economy, pointer + 1);
        return Rewards[pointer].EconomyItem();
    }

    int PointAt(Economy economy, int index)
    {
        var pointer = index < Rewards.Count ? index : RepeatAtRewardIndex;
        if (pointer != economy.AmountOf(ReferenceItem))
            economy.UpdateItem(ReferenceItem!.Create(pointer));
        return pointer;
    }
}

namespace Wendlow;

/// Rewards one above the other, as the commerce quest has them. The balance of `CapLevelReference` is the rung;
/// from the top the player begins again further down.
public sealed class RewardLadderItemConfig : CappedByLevelItemConfig
{
    public IReadOnlyList<EconomyItemReward> Rewards { get; set; } = [];
    public int RepeatAtRewardIndex { get; set; }

    /// The one that she is climbing to.
    public IEconomyItem GetReward(Economy economy) => Rewards[Rung(economy)].EconomyItem();

    /// Takes what the rung asks for and moves her up. The caller gives the reward.
    public IEconomyItem ClaimTier(Economy economy)
    {
        var rung = Rung(economy);
        economy.RemoveItem(Create(MaxAmount(rung)));
        economy.UpdateItem(CapLevelReference!.Create(OnLadder(rung + 1)));
        return Rewards[rung].EconomyItem();
    }

    int Rung(Economy economy)
    {
        var level = economy.AmountOf(CapLevelReference);
        if (level != OnLadder(level))
            economy.UpdateItem(CapLevelReference!.Create(OnLadder(level)));
        return OnLadder(level);
    }

    int OnLadder(int level) => level < Rewards.Count ? level : RepeatAtRewardIndex;
}

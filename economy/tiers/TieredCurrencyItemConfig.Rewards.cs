namespace Tallymar;

partial class TieredCurrencyItemConfig
{
    public List<TierReward> GetTierRewards() => [.. Tiers.Select(tier => tier.TierReward).Where(reward => reward.Rewards.Count > 0)];

    public TierReward? GetPreviousTierIndexReward(float amount) => RewardAt(PreviousTierIndex(amount));

    public TierReward? GetCurrentTierIndexReward(float amount) => RewardAt(CurrentTierIndex(amount));

    public TierReward? GetNextTierIndexReward(float amount) => RewardAt(NextTierIndex(amount));

    /// What the tier after the one that is worked towards brings; null when that one is the last.
    public TierReward? GetNextAvailableReward(float amount) => RewardAt(CurrentTierIndex(amount) + 1);

    TierReward? RewardAt(int tierIndex) => Tiers.ElementAtOrDefault(tierIndex)?.TierReward;
}

namespace Wendlow;

/// A reward for so many days, with a label by which it is found in a list. What the streak pays are the tiers of `StreakAssets.StreakReward`.
public sealed class DailyStreakRewardTier
{
    public string Name { get; private set; } = "";
    public int Tier { get; set; }
    public bool Highlight { get; set; }
    public BundleLineItem Reward { get; set; }
    public bool Claimed { get; set; }

    public void Validate() => Name = $"Tier: {Tier}. Highlight?: {Highlight}. Reward: {Reward.ItemType?.TypeName}({Reward.Amount})";
}

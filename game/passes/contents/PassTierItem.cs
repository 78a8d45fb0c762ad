namespace Wendlow;

/// One tier of the travel pass.
public sealed class PassTierItem
{
    /// On top of the tiers before it.
    public int TierGoal { get; set; }

    public PassTierType TierType { get; set; }
    public RemoteJsonItemBundle Rewards { get; set => field = value ?? new(); } = new();

    public RemoteJsonItemBundle GetItemReward() => Rewards;

    public List<IEconomyItem> EconomyItems() => Rewards.GetEconomyItems(Wallet.Economy);

    public PassTierItem Clone() => new() { TierGoal = TierGoal, TierType = TierType, Rewards = Rewards.Clone() };
}

namespace Wendlow;

/// One tier of the travel pass.
public sealed class PassTierItem
{
    /// The points that this tier asks on top of those before it.
    public int TierGoal { get; set; }

    public PassTierType TierType { get; set; }
    public RemoteJsonItemBundle Rewards { get; set => field = value ?? new(); } = new();

    public RemoteJsonItemBundle GetItemReward() => Rewards;

    public List<IEconomyItem> EconomyItems() => Rewards.GetEconomyItems(Wallet.Economy);

    public PassTierItem Clone() => new() { TierGoal = TierGoal, TierType = TierType, Rewards = Rewards.Clone() };
}

namespace Wendlow;

/// Which rewards of the streak have been paid. The mark is the last goal that was paid and not its place among the tiers,
/// so the type's own ways of claiming must stay away from it.
public readonly struct StreakTrack(TieredCurrencyItemConfig config)
{
    public const string Reason = "Daily streak";

    /// How far the bar had come when she looked last; -1 for never.
    public static int LastSeenStreak
    {
        get => Preferences.Player.Int(WendlowUserDataManager.LastSeenStreakPrefName, -1);
        set
        {
            Preferences.Player.Set(WendlowUserDataManager.LastSeenStreakPrefName, value);
            Preferences.Player.Save();
        }
    }

    public IReadOnlyList<TierItem> Tiers => config.Tiers;

    TieredCurrencyItem Item => (TieredCurrencyItem)(Wallet.Economy.GetItem(config) ?? config.Create(0));

    public bool IsClaimed(TierItem tier) => Item.IsTierClaimed(tier.TierGoal);

    public void Claim(int goal)
    {
        var item = Item;
        item.Amount = goal;
        item.SetTierClaimed(goal, Wallet.Economy, config);
        Wallet.Economy.UpdateItem(item);
    }

    /// The rewards of so many days have been paid.
    public void GoOnAfter(int days)
    {
        if (Tiers.LastOrDefault(tier => tier.TierGoal <= days) is { } last && !IsClaimed(last))
            Claim(last.TierGoal);
    }

    /// The next streak earns them all again. What this one has earned is paid, also if she never came to look.
    public void Reset()
    {
        var days = WendlowUserDataManager.SizeOfLastStreak();
        foreach (var tier in Tiers.Where(tier => tier.TierGoal <= days).SkipWhile(IsClaimed))
            new PaidRewards(tier.TierReward.EconomyItems(), Reason).Dispose();
        LastSeenStreak = -1;
        var item = Item;
        item.Amount = 0;
        item.ResetClaimedTiers();
        Wallet.Economy.UpdateItem(item);
    }
}

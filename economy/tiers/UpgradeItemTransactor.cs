namespace Tallymar;

/// Tells what is open. Nothing is kept: it follows from the player's experience each time.
public sealed class UpgradeItemTransactor : NothingItemTransactor, IEconomyDependentTransactor
{
    Dictionary<string, int>? _goals;
    Economy _economy = null!;

    /// Its levels say what opens when.
    public TieredCurrencyItemConfig ExperienceItemConfig { get; set; } = null!;

    public override string DevMenuCategory => "Upgrades";

    public void Init(Economy economy) => _economy = economy;

    public override IEconomyItem GetItem(IItemFactory itemFactory) => itemFactory.Create(IsOpen(itemFactory) ? 1 : 0);

    public override bool CanRemove(IEconomyItem item) => false;

    bool IsOpen(IItemFactory itemFactory) =>
        itemFactory is UpgradeItemConfig { AlwaysOwned: true }
        || (_goals ??= Goals()).TryGetValue(itemFactory.TypeName, out var goal) && _economy.GetItem(ExperienceItemConfig)?.Amount >= goal;

    /// Of several levels that bring the same thing the last one counts.
    Dictionary<string, int> Goals()
    {
        var goals = new Dictionary<string, int>();
        foreach (var tier in ExperienceItemConfig.Tiers)
            foreach (var reward in tier.TierReward.Rewards)
                if (reward.ItemConfig is UpgradeItemConfig)
                    goals[reward.ItemConfig.TypeName] = tier.TierGoal;
        return goals;
    }
}

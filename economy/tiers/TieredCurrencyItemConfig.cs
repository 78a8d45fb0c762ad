namespace Tallymar;

/// A balance whose goals are tiers, such as experience with its levels.
public partial class TieredCurrencyItemConfig : GoalItemConfig, ITierConfig, IEconomyDependentTransactor
{
    const string UsualContext = "Default";

    /// Always in the order of their goals. `TiersList` is the same.
    public IReadOnlyList<TierItem> Tiers
    {
        get;
        set
        {
            field = [.. value.OrderBy(tier => tier.TierGoal)];
            TierGoals = [.. field.Select(tier => tier.TierGoal)];
        }
    } = [];

    public IReadOnlyList<TierItem> TiersList => Tiers;
    public IReadOnlyList<IReadOnlyList<IItemVisualConfig>> TierVisuals => [.. Tiers.Select(tier => tier.TierVisualConfigs)];

    /// New players get a mark for each tier, so that tiers can be claimed in any order.
    public bool PerTierClaim { get; set; }

    public override Type ItemTransactorType => typeof(TieredCurrencyUserDataItemTransactor);

    public void Init(Economy economy) => Economy = economy;

    public override IEconomyItem Create(int amount) => new TieredCurrencyItem(Tiers.Count, amount, TypeName, PerTierClaim);

    public void ClearTiers()
    {
        Tiers = [];
        CurrentTiers = [];
    }

    public void AddTier(TierItem tier) => Tiers = [.. Tiers, tier];

    public TierItem? GetTier(int amount) => Tiers.FirstOrDefault(tier => tier.TierGoal == amount);

    public IItemVisualConfig? GetTierVisualConfig(float amount, string context) =>
        Tiers.Count == 0 ? null : Tiers[Math.Min(CurrentTierIndex(amount), Tiers.Count - 1)].TierVisualConfigs.ForContext(context);

    // This and the next one ask with a goal, which counts as reached, and so get the look of the tier after it.
    public IItemVisualConfig? GetPreviousTierVisualConfig(float amount) => GetTierVisualConfig(TierGoal(PreviousTierIndex(amount)), UsualContext);

    public IItemVisualConfig? GetNextTierVisualConfig(float amount) => GetTierVisualConfig(TierGoal(NextTierIndex(amount)), UsualContext);

    public void ClaimTier(int index)
    {
        if (Item is not { } item)
            return;
        if (!PerTierClaim)
            item.MigrateToCompactClaim();
        item.SetTierClaimed(index, Economy!, this);
    }
}

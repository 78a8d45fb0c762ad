namespace Tallymar;

/// A balance with goals on its way, such as experience with its levels. Claiming a goal only marks it: whoever claims pays.
public partial class TieredCurrencyItemConfig : ScriptableObjectItemConfig, ITierConfig, IEconomyDependentTransactor
{
    const string UsualContext = "Default";

    Economy? _economy;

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

    public IReadOnlyList<int> TierGoals { get; private set; } = [];
    public IReadOnlyList<TierItem> TiersList => Tiers;
    public IReadOnlyList<IReadOnlyList<IItemVisualConfig>> TierVisuals => [.. Tiers.Select(tier => tier.TierVisualConfigs)];

    /// The goals by which progress is measured: those of the tiers, unless others are set.
    public IReadOnlyList<int> CurrentTiers
    {
        get => field is { Count: > 0 } ? field : TierGoals;
        set;
    } = [];

    /// New players get a mark for each tier, so that tiers can be claimed in any order.
    public bool PerTierClaim { get; set; }

    public override Type ItemTransactorType => typeof(TieredCurrencyUserDataItemTransactor);

    public void Init(Economy economy) => _economy = economy;

    public override IEconomyItem Create(int amount) => new TieredCurrencyItem(Tiers.Count, amount, TypeName, PerTierClaim);

    public void ClearTiers()
    {
        Tiers = [];
        CurrentTiers = [];
    }

    public void AddTier(TierItem tier) => Tiers = [.. Tiers, tier];

    public TierItem? GetTier(int amount) => Tiers.FirstOrDefault(tier => tier.TierGoal == amount);

    public int TiersReached(float amount) => CurrentTiers.Reached(amount);

    public int CurrentTierIndex(float amount) => CurrentTiers.Current(amount);

    public int PreviousTierIndex(float amount) => CurrentTiers.Previous(amount);

    public int NextTierIndex(float amount) => CurrentTiers.Next(amount);

    public float TierGoal(int tierIndex) => CurrentTiers.Goal(tierIndex);

    public bool MaxTierReached(float amount) => CurrentTiers.AllReached(amount);

    public (float Progress, float Span) TierProgress(float amount) => CurrentTiers.Progress(amount);

    public IItemVisualConfig? GetTierVisualConfig(float amount, string context) =>
        Tiers.Count == 0 ? null : Tiers[Math.Min(CurrentTierIndex(amount), Tiers.Count - 1)].TierVisualConfigs.ForContext(context);

    // This and the next one ask with a goal, which counts as reached, and so get the look of the tier after it.
    public IItemVisualConfig? GetPreviousTierVisualConfig(float amount) => GetTierVisualConfig(TierGoal(PreviousTierIndex(amount)), UsualContext);

    public IItemVisualConfig? GetNextTierVisualConfig(float amount) => GetTierVisualConfig(TierGoal(NextTierIndex(amount)), UsualContext);

    /// The lowest tier up to this one that has not been claimed; −1 when there is none.
    public int NextClaimableTier(int tier) =>
        Item is { } item ? Enumerable.Range(0, Tiers.Count).FirstOrDefault(i => i <= tier && !item.IsTierClaimed(i), -1) : -1;

    /// Whether a goal has been reached and not claimed; gives the lowest.
    public bool HasClaimableTier(out int goal)
    {
        var next = NextClaimableTier(Tiers.Count - 1);
        var due = next >= 0 && TierGoals[next] <= Item!.Amount;
        goal = due ? TierGoals[next] : 0;
        return due;
    }

    public void ClaimTier(int index)
    {
        if (Item is not { } item)
            return;
        if (!PerTierClaim)
            item.MigrateToCompactClaim();
        item.SetTierClaimed(index, _economy!, this);
    }

    TieredCurrencyItem? Item => _economy?.GetItem(this) as TieredCurrencyItem;
}

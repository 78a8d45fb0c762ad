namespace Tallymar;

/// A balance with goals on its way. Claiming one only marks it: whoever claims pays.
public abstract class GoalItemConfig : ScriptableObjectItemConfig
{
    /// The lowest first.
    public IReadOnlyList<int> TierGoals { get; protected set; } = [];

    /// The goals by which progress is measured: those of the tiers, unless others are set.
    public IReadOnlyList<int> CurrentTiers
    {
        get => field.Count > 0 ? field : TierGoals;
        set;
    } = [];

    protected Economy? Economy { get; set; }
    protected TieredCurrencyItem? Item => Economy?.GetItem(this) as TieredCurrencyItem;

    public int TiersReached(float amount) => CurrentTiers.Count(goal => goal <= amount);

    /// −1 without goals.
    public int CurrentTierIndex(float amount) => Math.Min(TiersReached(amount), CurrentTiers.Count - 1);

    public int PreviousTierIndex(float amount) => Math.Max(0, CurrentTierIndex(amount) - 1);

    public int NextTierIndex(float amount) => Math.Min(CurrentTierIndex(amount) + 1, CurrentTiers.Count - 1);

    /// 0 below the first goal: from there the way to it is measured.
    public float TierGoal(int tierIndex) => tierIndex < 0 || CurrentTiers.Count == 0 ? 0 : CurrentTiers[tierIndex];

    public bool MaxTierReached(float amount) => CurrentTiers is [.., var last] && amount >= last;

    public (float Progress, float Span) TierProgress(float amount)
    {
        var current = CurrentTierIndex(amount);
        var start = TierGoal(current - 1);
        return (amount - start, TierGoal(current) - start);
    }

    /// The lowest tier up to this one that has not been claimed; −1 when there is none.
    public int NextClaimableTier(int tier) =>
        Item is { } item ? Enumerable.Range(0, TierGoals.Count).FirstOrDefault(i => i <= tier && !item.IsTierClaimed(i), -1) : -1;

    /// Whether a goal has been reached and not claimed; gives the lowest.
    public bool HasClaimableTier(out int goal)
    {
        var next = NextClaimableTier(TierGoals.Count - 1);
        var due = next >= 0 && TierGoals[next] <= Item!.Amount;
        goal = due ? TierGoals[next] : 0;
        return due;
    }
}

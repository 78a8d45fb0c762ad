namespace Wendlow;

/// How far the player's team has come at one far place: the balance is the last goal that the bar has shown as reached.
/// `id` is the place's name, under which it is stored.
public sealed class StarDestinationItemConfig(Economy? economy, string? id, IEnumerable<StarDestinationRewardItem>? tiers) : IItemFactory, ITierConfig
{
    List<StarDestinationRewardItem> _tiers = [.. tiers ?? []];

    public string TypeName => $"sd_{id}";
    public Type ItemTransactorType => typeof(StarDestinationItemTransactor);

    public IReadOnlyList<StarDestinationRewardItem> TiersList => _tiers;
    public IReadOnlyList<int> TierGoals => [.. _tiers.Select(tier => tier.Goal)];

    /// The goals by which progress is measured: those of the tiers, unless others are set.
    public IReadOnlyList<int> CurrentTiers
    {
        get => field.Count > 0 ? field : TierGoals;
        set;
    } = [];

    /// The team's score when the bar last came to rest on this machine; −1 for none.
    public int LastSeenScore
    {
        get => Preferences.Player.Int(LastSeenScoreKey, -1);
        set
        {
            Preferences.Player.Set(LastSeenScoreKey, value);
            Preferences.Player.Save();
        }
    }

    string LastSeenScoreKey => "LastSeenScore_" + TypeName;
    TieredCurrencyItem? Item => economy?.GetItem(this) as TieredCurrencyItem;

    public IEconomyItem Create(int amount) => new TieredCurrencyItem(_tiers.Count, amount, TypeName, perTierClaim: true);

    /// Makes the type known to the economy. At the start only the places that were served then are registered.
    public void Register()
    {
        if (economy != null && economy.GetFactory(TypeName) == null)
            economy.AddFactories([this]);
    }

    public void Reset()
    {
        Register();
        economy?.UpdateItem(Create(0));
        LastSeenScore = -1;
    }

    /// Claims nothing: the bar marks a goal on the item itself, and the result pays it.
    public void ClaimTier(int index) { }

    public void ClearTiers()
    {
        _tiers.Clear();
        CurrentTiers = [];
    }

    public void AddTier(StarDestinationRewardItem tier) => _tiers = [.. _tiers.Append(tier).OrderBy(each => each.Goal)];

    public StarDestinationRewardItem? GetTier(int amount) => _tiers.Find(tier => tier.Goal == amount);

    /// The lowest tier up to this one that has not been claimed; −1 when there is none.
    public int NextClaimableTier(int tier) => Unclaimed().Where(i => i <= tier).FirstOrDefault(-1);

    /// Whether a goal has been reached and not claimed; gives the lowest.
    public bool HasClaimableTier(out int goal)
    {
        var due = Unclaimed().Select(i => _tiers[i]).FirstOrDefault(tier => tier.Goal <= Item!.Amount);
        goal = due?.Goal ?? 0;
        return due != null;
    }

    public int TiersReached(float amount) => CurrentTiers.Reached(amount);

    public int CurrentTierIndex(float amount) => CurrentTiers.Current(amount);

    public int PreviousTierIndex(float amount) => CurrentTiers.Previous(amount);

    public int NextTierIndex(float amount) => CurrentTiers.Next(amount);

    public float TierGoal(int tierIndex) => CurrentTiers.Goal(tierIndex);

    public bool MaxTierReached(float amount) => CurrentTiers.AllReached(amount);

    public (float Progress, float Span) TierProgress(float amount) => CurrentTiers.Progress(amount);

    public IItemVisualConfig? GetTierVisualConfig(float amount, string context) => throw NoLooks();

    public IItemVisualConfig? GetPreviousTierVisualConfig(float amount) => throw NoLooks();

    public IItemVisualConfig? GetNextTierVisualConfig(float amount) => throw NoLooks();

    IEnumerable<int> Unclaimed() => Item is { } item ? Enumerable.Range(0, _tiers.Count).Where(i => !item.IsTierClaimed(i)) : [];

    static NotSupportedException NoLooks() => new("The goals of a far place have no looks.");
}

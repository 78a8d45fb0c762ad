namespace Wendlow;

/// How far the player's team has come at one far place: the balance is the last goal that the bar has shown as reached.
public sealed class StarDestinationItemConfig : GoalItemConfig, ITierConfig
{
    /// `id` is the place's name, under which it is stored.
    public StarDestinationItemConfig(Economy? economy, string? id, IEnumerable<StarDestinationRewardItem>? tiers)
    {
        Economy = economy;
        TypeName = $"sd_{id}";
        TiersList = [.. tiers ?? []];
    }

    public override Type ItemTransactorType => typeof(StarDestinationItemTransactor);

    public IReadOnlyList<StarDestinationRewardItem> TiersList
    {
        get;
        private set
        {
            field = [.. value.OrderBy(tier => tier.Goal)];
            TierGoals = [.. field.Select(tier => tier.Goal)];
        }
    }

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

    public override IEconomyItem Create(int amount) => new TieredCurrencyItem(TiersList.Count, amount, TypeName, perTierClaim: true);

    /// Makes the type known to the economy. At the start only the places that were served then are registered.
    public void Register()
    {
        if (Economy != null && Economy.GetFactory(TypeName) == null)
            Economy.AddFactories([this]);
    }

    public void Reset()
    {
        Register();
        Economy?.UpdateItem(Create(0));
        LastSeenScore = -1;
    }

    /// Claims nothing: the bar marks a goal on the item itself, and the result pays it.
    public void ClaimTier(int index) { }

    public void ClearTiers()
    {
        TiersList = [];
        CurrentTiers = [];
    }

    public void AddTier(StarDestinationRewardItem tier) => TiersList = [.. TiersList, tier];

    public StarDestinationRewardItem? GetTier(int amount) => TiersList.FirstOrDefault(tier => tier.Goal == amount);

    public IItemVisualConfig? GetTierVisualConfig(float amount, string context) => throw NoLooks();

    public IItemVisualConfig? GetPreviousTierVisualConfig(float amount) => throw NoLooks();

    public IItemVisualConfig? GetNextTierVisualConfig(float amount) => throw NoLooks();

    static NotSupportedException NoLooks() => new("The goals of a far place have no looks.");
}

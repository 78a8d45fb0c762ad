namespace Wendlow;

/// What the player has learned about a city, with the goals that make her an expert. Before the first goal she is in tier −1.
public sealed class CityKnowledgeConfig : ScriptableObjectItemConfig, ITierConfig, IEconomyDependentTransactor
{
    const string UsualContext = "Default";

    /// What somebody is called who has reached none, one, two or all of the goals.
    static readonly string[] LevelNames = ["Sightseer", "Tourist", "Explorer", "Trailmoor"];

    readonly IReadOnlyList<IItemVisualConfig> _tierVisuals, _backgroundVisuals;
    readonly string _tierVisualsContextName;
    Economy? _economy;

    public CityKnowledgeConfig(LocationBackendData data, IReadOnlyList<int> tierGoals, IReadOnlyList<ItemVisualConfig> visualTemplates,
        ItemVisualsHandle tierVisualsHandle, IReadOnlyList<ItemVisualConfig> backgroundVisuals, IReadOnlyList<ItemVisualConfig> tierVisuals)
    {
        CityId = data.LocationId;
        CityName = data.Name ?? "";
        TypeName = $"cityKnowledge_{CityId}";
        DevMenuCategory = "City Knowledge";
        TierGoals = tierGoals;
        ItemVisualConfigs = [.. visualTemplates.Select(template => new CityKnowledgeItemVisuals(data.FlagImageUrl, template))];
        _tierVisuals = [.. tierVisuals.Select(template => new CityKnowledgeItemVisuals(data.FlagImageUrl, template))];
        _backgroundVisuals = backgroundVisuals;
        _tierVisualsContextName = tierVisualsHandle.Name;
    }

    public long CityId { get; }
    public string CityName { get; }

    /// The lowest first.
    public IReadOnlyList<int> TierGoals { get; }

    public override Type ItemTransactorType => typeof(TieredCurrencyUserDataItemTransactor);

    public static string LevelName(int goalsReached) => Terms.Get(LevelNames[Math.Clamp(goalsReached, 0, LevelNames.Length - 1)]);

    public void Init(Economy economy) => _economy = economy;

    public override IEconomyItem Create(int amount) => new TieredCurrencyItem(TierGoals.Count, amount, TypeName, perTierClaim: true);

    public int TiersReached(float amount) => TierGoals.TakeWhile(goal => amount >= goal).Count();

    public int CurrentTierIndex(float amount) => TiersReached(amount) - 1;

    public int PreviousTierIndex(float amount) => CurrentTierIndex(amount) - 1;

    public int NextTierIndex(float amount) => Math.Min(TiersReached(amount), TierGoals.Count - 1);

    /// What is to be reached after this tier; behind the last one its own goal.
    public float TierGoal(int tierIndex) => TierGoals.Count == 0 ? 0 : TierGoals[Math.Clamp(tierIndex + 1, 0, TierGoals.Count - 1)];

    public int LastTierGoal() => TierGoals.LastOrDefault();

    public bool MaxTierReached(float amount) => TiersReached(amount) == TierGoals.Count;

    public (float Progress, float Span) TierProgress(float amount)
    {
        var tier = CurrentTierIndex(amount);
        var start = tier < 0 ? 0 : TierGoals[tier];
        return (amount - start, TierGoal(tier) - start);
    }

    public IItemVisualConfig? GetTierVisualConfig(float amount, string context) => GetTierVisualConfig(CurrentTierIndex(amount), context);

    /// The tier's own picture for the usual place and for that of tiers; for any other place what lies behind it.
    public IItemVisualConfig? GetTierVisualConfig(int index, string context)
    {
        if (index < 0)
            return ItemVisualConfigs.FirstOrDefault();
        var looks = context == _tierVisualsContextName || context == UsualContext ? _tierVisuals : _backgroundVisuals;
        return looks.ElementAtOrDefault(Math.Min(index + 1, _tierVisuals.Count - 1));
    }

    public IItemVisualConfig? GetPreviousTierVisualConfig(float amount) => GetTierVisualConfig(PreviousTierIndex(amount), UsualContext);

    public IItemVisualConfig? GetNextTierVisualConfig(float amount) => GetTierVisualConfig(NextTierIndex(amount), UsualContext);

    /// Returns the lowest goal that has been reached and not been celebrated.
    public bool HasClaimableTier(out float goal)
    {
        goal = 0;
        if (_economy?.GetItem(_economy.GetFactory(TypeName)) is not TieredCurrencyItem known)
            return false;
        for (var tier = 0; tier < TierGoals.Count; tier++)
            if (known.Amount >= TierGoals[tier] && !WendlowUserDataManager.IsCityKnowledgeLevelClaimed(TypeName, tier))
            {
                goal = TierGoals[tier];
                return true;
            }
        return false;
    }

    public void ClaimTier(int index) => WendlowUserDataManager.SetClaimedCityKnowledgeLevel(TypeName, index);
}

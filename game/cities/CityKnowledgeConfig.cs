namespace Wendlow;

/// What the player has learned about a city, with the goals that make her an expert.
public sealed class CityKnowledgeConfig : ScriptableObjectItemConfig
{
    /// What somebody is called who has reached none, one, two or all of the goals.
    static readonly string[] LevelNames = ["Sightseer", "Tourist", "Explorer", "Trailmoor"];

    public CityKnowledgeConfig(long cityId, IReadOnlyList<int> tierGoals)
    {
        TypeName = "cityKnowledge_" + cityId;
        DevMenuCategory = "City Knowledge";
        TierGoals = tierGoals;
        ItemVisualConfigs = [new ItemVisualConfig { SingularName = "KnowledgeLevel", Icon = Icons.Knowledge }];
    }

    /// The lowest first.
    public IReadOnlyList<int> TierGoals { get; }

    public override Type ItemTransactorType => typeof(TieredCurrencyUserDataItemTransactor);

    public override IEconomyItem Create(int amount) => new TieredCurrencyItem(TierGoals.Count, amount, TypeName, perTierClaim: true);

    /// The highest goal that has been reached; −1 before the first.
    public int CurrentTierIndex(float amount) => TierGoals.TakeWhile(goal => amount >= goal).Count() - 1;

    /// What is to be reached after this tier; behind the last one its own goal.
    public float TierGoal(int tierIndex) => TierGoals[Math.Clamp(tierIndex + 1, 0, TierGoals.Count - 1)];

    public bool MaxTierReached(float amount) => amount >= TierGoals[^1];

    public static string LevelName(int goalsReached) => Terms.Get(LevelNames[Math.Clamp(goalsReached, 0, LevelNames.Length - 1)]);

    /// The lowest goal that has been reached and not been celebrated.
    public int? ClaimableTier(int amount)
    {
        for (var tier = 0; tier <= CurrentTierIndex(amount); tier++)
            if (!WendlowUserDataManager.IsCityKnowledgeLevelClaimed(TypeName, tier))
                return tier;
        return null;
    }

    public void ClaimTier(int tier) => WendlowUserDataManager.SetClaimedCityKnowledgeLevel(TypeName, tier);
}

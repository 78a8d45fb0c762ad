namespace Wendlow;

/// What the player has learned about a city, with the goals that make her an expert.
public sealed class CityKnowledgeConfig : ScriptableObjectItemConfig
{
    public CityKnowledgeConfig(long cityId, IReadOnlyList<int> tierGoals)
    {
        (TypeName, DevMenuCategory, TierGoals) = ("cityKnowledge_" + cityId, "City Knowledge", tierGoals);
        ItemVisualConfigs = [new ItemVisualConfig { SingularName = "KnowledgeLevel", Icon = Icons.Knowledge }];
    }

    /// The lowest first.
    public IReadOnlyList<int> TierGoals { get; }

    public override Type ItemTransactorType => typeof(TieredCurrencyUserDataItemTransactor);

    public override IEconomyItem Create(int amount) => new TieredCurrencyItem(amount, TypeName, TierGoals.Count);

    /// The highest goal that has been reached; −1 before the first.
    public int CurrentTierIndex(float amount) => TierGoals.TakeWhile(goal => amount >= goal).Count() - 1;

    /// What is to be reached after this tier; behind the last one its own goal.
    public float TierGoal(int tierIndex) => TierGoals[Math.Clamp(tierIndex + 1, 0, TierGoals.Count - 1)];

    public bool MaxTierReached(float amount) => amount >= TierGoals[^1];
}

namespace Wendlow;

/// A destination of the journey as the game plays it: what it asks, what it pays there, and how well the player knows it.
public sealed class CityConfig(City city, float cashScale, CityEconomyConfig economyConfig, CityKnowledgeConfig knowledge, Economy economy)
{
    public City Content => city;
    public int CityId => city.Id;
    public string CityName => city.Name;

    /// Grows along the journey, like the prices.
    public float CashScale => cashScale;

    public CityKnowledgeConfig CityKnowledgeConfig => knowledge;

    /// Easy, medium, hard.
    public IReadOnlyList<long> DifficultyCategories { get; } = [city.Easy.Id, city.Medium.Id, city.Hard.Id];

    /// What a right answer brings.
    public IReadOnlyList<IEconomyItem> GetQuestionReward(WendlowCityQuestionDifficulty difficulty) => difficulty switch
    {
        WendlowCityQuestionDifficulty.Easy or WendlowCityQuestionDifficulty.Onboarding => [Scaled(economyConfig.CityQuestionRewardEasy)],
        WendlowCityQuestionDifficulty.Medium => [Scaled(economyConfig.CityQuestionRewardMedium)],
        WendlowCityQuestionDifficulty.Hard => [Scaled(economyConfig.CityQuestionRewardHard)],
        _ => [],
    };

    /// Only cash is worth more in later cities.
    IEconomyItem Scaled(RemoteJsonBundleLineItem line)
    {
        var type = economy.GetFactory(line.ItemTypeName) ?? throw new KeyNotFoundException($"There is no item type \"{line.ItemTypeName}\".");
        return type.Create(line.ItemTypeName == "Cash" ? (int)Math.Round(line.Amount * cashScale) : line.Amount);
    }
}

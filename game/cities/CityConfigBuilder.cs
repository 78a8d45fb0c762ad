namespace Wendlow;

/// Makes the cities of the journey from their files and from the settings that say what they pay.
public static class CityConfigBuilder
{
    /// In the order of the journey. The economy learns what can be known about them.
    public static IReadOnlyList<CityConfig> Build(IReadOnlyList<City> cities, Economy economy)
    {
        var table = Setting<CityEconomyConfig>("CityEconomy");
        var (scales, goals) = (Setting<List<float>>("CashScale"), FirebaseManager.GetRemoteConfigValue<List<KnowledgeTierGoals>>("KnowledgeTierGoals")!);
        var built = cities.Select((city, i) => new CityConfig(city, At(scales, i), table, new(city.Id, At(goals, i).All), economy)).ToArray();
        economy.AddFactories(built.Select(city => city.CityKnowledgeConfig));
        return built;
    }

    /// Developers may try another economy.
    static T Setting<T>(string key) where T : class =>
        FirebaseManager.GetRemoteConfigValue<T>(WendlowUserDataManager.Data.UseDevEconomy ? key + "Dev" : key) ?? throw new InvalidDataException($"The setting {key} is missing.");

    /// The last entry serves for all cities behind it.
    static T At<T>(IReadOnlyList<T> list, int index) => list[Math.Min(index, list.Count - 1)];

    sealed record KnowledgeTierGoals(int TierGoal1, int TierGoal2, int TierGoal3)
    {
        public IReadOnlyList<int> All => [TierGoal1, TierGoal2, TierGoal3];
    }
}

namespace Wendlow;

/// Which levels of a city's knowledge have been celebrated, by the knowledge's item type.
partial class WendlowUserDataManager
{
    public static bool IsCityKnowledgeLevelClaimed(string typeName, int level) =>
        Data.CityKnowledgeLevelsClaimed.GetValueOrDefault(typeName)?.ElementAtOrDefault(level) ?? false;

    public static void SetClaimedCityKnowledgeLevel(string typeName, int level) => Change(data =>
    {
        if (!data.CityKnowledgeLevelsClaimed.TryGetValue(typeName, out var claimed))
            data.CityKnowledgeLevelsClaimed[typeName] = claimed = [];
        while (claimed.Count <= level)
            claimed.Add(false);
        claimed[level] = true;
    });
}

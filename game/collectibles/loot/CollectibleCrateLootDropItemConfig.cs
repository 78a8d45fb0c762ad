namespace Wendlow;

/// A souvenir that is still to be drawn. Its place in its city is its rarity.
public sealed class CollectibleCrateLootDropItemConfig : LootDropItemConfig
{
    /// Includes the souvenirs that the player has.
    public List<SouvenirItemConfig> GetAllUnlockedSouvenirs(Rarity rarity) =>
        [.. VisitedCities.Select(city => city.SouvenirItemConfigs.ElementAtOrDefault((int)rarity)).OfType<SouvenirItemConfig>()];
}

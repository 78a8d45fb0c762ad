namespace Wendlow;

/// A crate with a souvenir. Nobody knows how rare it is before the player has tried her luck.
public sealed class LootCrateItemConfig : CurrencyItemConfig, IStandaloneCollectView
{
    /// How often the player can try to make it rarer.
    public const int Chances = 5;

    /// For each rarity, how likely it becomes the next one.
    public IReadOnlyList<float> UpgradeChances { get; set; } = [];

    /// In per cent: how often it is a souvenir that the player is missing.
    public int NoDuplicateChance { get; set; }

    public Func<Node> CollectView { get; set; } = null!;

    /// What each try brings. Nothing is rarer than `Legendary`.
    public IReadOnlyList<bool> GetRandomUpgrades()
    {
        var upgrades = new List<bool>();
        var rarity = 0;
        while (upgrades.Count < Chances && rarity < (int)Rarity.Legendary)
        {
            upgrades.Add(Game.Chance.Hit(UpgradeChances[rarity]));
            rarity += upgrades[^1] ? 1 : 0;
        }
        return upgrades;
    }

    /// From one of the cities in which the player has been. Of another rarity only if there is none of this.
    public SouvenirItemConfig GetRandomSouvenir(Rarity rarity) =>
        (Game.Chance.Int(100) < NoDuplicateChance ? Draw(rarity, souvenir => Wallet.Economy.AmountOf(souvenir) < 1) : null)
        ?? Draw(rarity, _ => true)!;

    static SouvenirItemConfig? Draw(Rarity rarity, Func<SouvenirItemConfig, bool> fits) =>
        WendlowUserDataManager.VisitedCities.SelectMany(city => city.SouvenirItemConfigs).Where(fits)
            .GroupBy(souvenir => souvenir.Index).OrderBy(alike => alike.Key != (int)rarity).ThenBy(alike => alike.Key)
            .FirstOrDefault()?.ToArray().GetRandomItem();
}

namespace Wendlow;

/// A card that is still to be drawn. A filter names the cards that must not come.
public sealed class CollectibleCardLootDropItemConfig : LootDropItemConfig
{
    /// The sets of cards from which the packs that the player opens are filled.
    static List<ICollectiblePackItemConfig> VisitedPacks => [.. VisitedCities.Select(city => city.CityCollectibles)];

    /// Includes the cards that the player has.
    public List<ICollectibleItemConfig> GetAllUnlockedCityCardCollectibles(Rarity rarity) => [.. VisitedPacks.SelectMany(pack => pack.Candidates(rarity))];

    /// Cards of one city, whether the player has them or not. A city that has none to give is passed over, so that packs seldom come short.
    public List<ICollectibleItemConfig> GetUnlockedCityCardCollectibles(Rarity rarity, int count, IReadOnlyCollection<string>? filter = null) =>
        VisitedPacks.FindAll(pack => pack.Candidates(rarity, filter).Count > 0).GetRandomItem()?.GetRandomRarityDrops(rarity, count, filter) ?? [];

    /// Cards that the player is missing, if need be of another rarity: at most one step rarer than the pack.
    public List<ICollectibleItemConfig> GetUnlockedCityCardCollectiblesNoDuplicates(
        Rarity lootTableRarity, Rarity rarity, int count, IReadOnlyCollection<string>? filter = null)
    {
        var packs = VisitedPacks;
        packs.Shuffle();
        var candidates = new List<ICollectiblePackItemConfig>();
        foreach (var pack in packs)
        {
            bool Offers(Rarity wanted) => pack.HasAvailableLoot(Wallet.Economy, wanted, filter);
            // Of the sets that can only offer other rarities one at most joins, so that such cards stay seldom.
            if (Offers(rarity) || candidates.Count == 0 && Widening(lootTableRarity).Any(Offers))
                candidates.Add(pack);
        }
        return (candidates.Count > 0 ? candidates : packs).GetRandomItem() is { } chosen
            ? GetRandomCollectiblesDropsNoDuplicate(chosen, lootTableRarity, rarity, count, filter)
            : [];
    }

    /// Who is missing nothing in reach gets cards that she has. Packs ask for one at a time: of several, two may be the same.
    public List<ICollectibleItemConfig> GetRandomCollectiblesDropsNoDuplicate(
        ICollectiblePackItemConfig pack, Rarity lootTableRarity, Rarity rarity, int count, IReadOnlyCollection<string>? filter = null)
    {
        var candidates = Widening(lootTableRarity).Prepend(rarity)
            .Select(wanted => TryGetCollectiblesWithRarityNoDuplicates(pack, wanted, filter))
            .FirstOrDefault(missing => missing.Count > 0) ?? pack.Candidates(rarity, filter);
        return candidates.Draw(rarity, count, text => Log.Warning(text));
    }

    public List<ICollectibleItemConfig> TryGetCollectiblesWithRarityNoDuplicates(
        ICollectiblePackItemConfig pack, Rarity rarity, IReadOnlyCollection<string>? filter = null) =>
        pack.Candidates(rarity, filter).FindAll(card => Wallet.Economy.AmountOf(card) < 1);

    /// The order in which rarities are tried: from the pack's own downwards, and at last one step above it.
    static IEnumerable<Rarity> Widening(Rarity lootTableRarity) =>
        Enumerable.Range(0, (int)lootTableRarity + 1).Reverse().Select(step => (Rarity)step).Append(lootTableRarity + 1);
}

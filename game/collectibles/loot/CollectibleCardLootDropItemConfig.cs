namespace Wendlow;

/// A card that is still to be drawn. Only cities in which the player has been have cards for her.
public sealed class CollectibleCardLootDropItemConfig : ScriptableObjectItemConfig
{
    /// Nobody owns it: in its place comes the card.
    public override Type? ItemTransactorType => null;

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);

    /// A card of this rarity, whether the player has it or not. Null when they are all among the `drawn`.
    public ICollectibleItemConfig? GetUnlockedCityCardCollectible(Rarity rarity, IReadOnlyCollection<ICollectibleItemConfig> drawn) =>
        Draw(card => card.Rarity == rarity && !drawn.Contains(card));

    /// A card that the player is missing. If it cannot be of this rarity, it is as rare as `widest`, less rare, or at last one step rarer.
    public ICollectibleItemConfig? GetUnlockedCityCardCollectibleNoDuplicates(Rarity widest, Rarity rarity, IReadOnlyCollection<ICollectibleItemConfig> drawn)
    {
        var economy = Wallet.Economy;
        IEnumerable<Rarity> rarities = [rarity, .. Enumerable.Range(0, (int)widest + 1).Reverse().Select(step => (Rarity)step), widest + 1];
        return rarities.Select(wanted => Draw(card => card.Rarity == wanted && !drawn.Contains(card) && economy.AmountOf(card) < 1))
            .FirstOrDefault(card => card != null);
    }

    /// Every city that has such a card has the same chance, whatever the number of its cards.
    static ICollectibleItemConfig? Draw(Predicate<ICollectibleItemConfig> fits) =>
        WendlowUserDataManager.VisitedCities
            .Select(city => city.CityCollectibles.IncludedItems.Where(card => fits(card)).ToArray())
            .Where(cards => cards.Length > 0).ToArray()
            .GetRandomItem().GetWeightedRandomItem();
}

namespace Wendlow;

/// What lies in a pack: cards of the cities that the player knows, none of them twice.
public sealed class CardPackLootTable : LootTable<CardPackLootItem>
{
    /// Who is missing no card of the rarity that was drawn gets one that is not much rarer than this.
    public Rarity LootTableRarity { get; init; }

    /// In per cent, for each card: how often it is one that the player is missing.
    public int NoDuplicateChance { get; init; }

    /// The first card is of this rarity; `Common` leaves it to chance like all others.
    public Rarity MinimumCardDropIndex { get; init; }

    protected override IReadOnlyList<BundleLineItem> RewardSwitch(CardPackLootItem drawn)
    {
        var cards = new List<ICollectibleItemConfig>();
        var count = Game.Chance.Int(1, drawn.Most + 1);
        for (var i = 0; i < count; i++)
        {
            var rarity = i == 0 && MinimumCardDropIndex > Rarity.Common ? MinimumCardDropIndex
                : drawn.CollectiblesRarities.GetWeightedRandomItem()?.Rarity ?? Rarity.Common;
            if (GetRandomCollectible(drawn.Source, rarity, cards) is { } card)
                cards.Add(card);
        }
        return [.. cards.Select(card => new BundleLineItem(1, card))];
    }

    ICollectibleItemConfig? GetRandomCollectible(CollectibleCardLootDropItemConfig source, Rarity rarity, IReadOnlyCollection<ICollectibleItemConfig> cards) =>
        (Game.Chance.Int(100) < NoDuplicateChance ? source.GetUnlockedCityCardCollectibleNoDuplicates(LootTableRarity, rarity, cards) : null)
        ?? source.GetUnlockedCityCardCollectible(rarity, cards);
}

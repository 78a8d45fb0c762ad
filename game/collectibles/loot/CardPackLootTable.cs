namespace Wendlow;

/// What lies in a pack: cards of the cities that the player knows, none of them twice.
public sealed class CardPackLootTable : LootTable<CardPackLootItem>
{
    /// The cards that lie in this pack already.
    readonly List<string> _filter = [];

    /// How rare the pack is. A card that has to be new may be of another rarity than the one that was drawn: at most a step above this.
    public Rarity LootTableRarity { get; init; }

    /// In per cent, for each card: how often it has to be one that the player is missing.
    public float NoDuplicateChance { get; init; }

    /// Always one that she is missing, while there is one that is not too rare for the pack.
    public bool NoDuplicates { get; init; }

    /// The rarity of the first card as a number, unless it has to be new; 0 leaves it to chance like all others.
    public int MinimumCardDropIndex { get; init; }

    public required CollectibleCardLootDropItemConfig CollectibleCardsDropItemConfig { get; init; }

    public int AmountOfCards => LootItems.Sum(item => item.RewardItem.Amount);

    public override IReadOnlyList<CardPackLootItem> GetLootItems() => ScaledLootItems();

    public override List<LootDrop> GetRandomDrop()
    {
        _filter.Clear();
        return base.GetRandomDrop();
    }

    public override CardPackLootItem? GetRandomLootItem()
    {
        _filter.Clear();
        return base.GetRandomLootItem();
    }

    public override List<LootDrop> RewardSwitch()
    {
        var drop = base.RewardSwitch();
        if (CurrentLootItem is not { RewardItem.ItemType: CollectibleCardLootDropItemConfig } entry)
            return drop;
        var count = Game.Chance.Int(1, entry.RewardItem.Amount + 1);
        for (var i = 0; i < count; i++)
        {
            var rarity = i == 0 && MinimumCardDropIndex >= 1 ? (Rarity)MinimumCardDropIndex : entry.WeightedRandomRarity?.Rarity ?? Rarity.Common;
            if (GetRandomCollectible(rarity, _filter) is not { } card)
                continue;
            _filter.Add(card.TypeName);
            drop.Add(new(card.Create(1), card));
        }
        return drop;
    }

    public ICollectibleItemConfig? GetRandomCollectible(Rarity rarity, IReadOnlyCollection<string>? filter)
    {
        var source = CollectibleCardsDropItemConfig;
        var preferNew = NoDuplicates || Game.Chance.Int(100) < NoDuplicateChance;
        return (preferNew ? source.GetUnlockedCityCardCollectiblesNoDuplicates(LootTableRarity, rarity, 1, filter).FirstOrDefault() : null)
            ?? source.GetUnlockedCityCardCollectibles(rarity, 1, filter).FirstOrDefault();
    }
}

namespace Wendlow;

/// What a crate may hold, and how rare that is when she has no tries to make it rarer. In play she always has some.
public sealed record LootCrateLootItem(BundleLineItem RewardItem, float DropWeight = 25) : LootItem(RewardItem, DropWeight)
{
    public IReadOnlyList<CollectibleLootItem> CollectiblesRarities { get; init; } = [];

    public Rarity GetRandomRarity() => CollectiblesRarities.GetWeightedRandomItem()?.Rarity ?? Rarity.Common;
}

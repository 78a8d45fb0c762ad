namespace Wendlow;

/// What a crate may hold, and how rare that is when the crate has no tiers to climb.
public sealed record LootCrateLootItem(BundleLineItem RewardItem, float DropWeight = 25) : LootItem(RewardItem, DropWeight)
{
    public IReadOnlyList<CollectibleLootItem> CollectiblesRarities { get; init; } = [];

    public Rarity GetRandomRarity() => CollectiblesRarities.GetWeightedRandomItem()?.Rarity ?? Rarity.Common;
}

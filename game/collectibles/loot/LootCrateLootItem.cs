namespace Wendlow;

/// A thing that a crate may hold. The rarity is drawn from `CollectiblesRarities` only where she has no tries to make the crate rarer, as she always has
/// in play.
public sealed record LootCrateLootItem(BundleLineItem RewardItem, float DropWeight = 25) : LootItem(RewardItem, DropWeight)
{
    public IReadOnlyList<CollectibleLootItem> CollectiblesRarities { get; init; } = [];

    public Rarity GetRandomRarity() => CollectiblesRarities.GetWeightedRandomItem()?.Rarity ?? Rarity.Common;
}

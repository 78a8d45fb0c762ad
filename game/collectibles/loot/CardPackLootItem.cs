namespace Wendlow;

/// What a pack may hold. For cards the amount says how many there are at most.
public sealed record CardPackLootItem(BundleLineItem RewardItem, float DropWeight = 25) : LootItem(RewardItem, DropWeight)
{
    public IReadOnlyList<CollectibleLootItem> CollectiblesRarities { get; init; } = [];

    /// Drawn anew each time; null without any weights.
    public CollectibleLootItem? WeightedRandomRarity => CollectiblesRarities.GetWeightedRandomItem();
}

namespace Wendlow;

/// Up to so many cards, and how rare they are.
public sealed record CardPackLootItem(CollectibleCardLootDropItemConfig Source, int Most, IReadOnlyList<CollectibleLootItem> CollectiblesRarities)
    : LootItem(new BundleLineItem(Most, Source));

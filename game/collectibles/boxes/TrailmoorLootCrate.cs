namespace Wendlow;

/// A souvenir crate of one rarity, and what it holds.
public sealed record TrailmoorLootCrate : LootTier
{
    public required LootCrateLootTable LootCrateLootTable { get; init; }
}

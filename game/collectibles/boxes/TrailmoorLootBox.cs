namespace Wendlow;

/// A surprise box of one rarity, and what it holds.
public sealed record TrailmoorLootBox : LootTier
{
    public required TrailmoorLootTable TrailmoorLootTable { get; init; }
}

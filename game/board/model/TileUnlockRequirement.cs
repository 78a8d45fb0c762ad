namespace Wendlow;

/// Tiles of this kind are open while the player owns the item.
public sealed record TileUnlockRequirement(BoardGameTileType TileType, IItemFactory UnlockRequirementItemConfig);

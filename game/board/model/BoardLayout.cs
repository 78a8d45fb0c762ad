namespace Wendlow;

/// One stretch of tiles in walking order, and where they lie, in widths of a tile.
public sealed record BoardLayout(IReadOnlyList<BoardGameTileType> TileTypes, IReadOnlyList<Vector2> TileSequence);

namespace Wendlow;

/// One stretch of tiles in walking order, and the cells on which they lie unless they follow a curved way. Cells count from right to left.
public sealed record BoardLayout(IReadOnlyList<BoardGameTileType> TileTypes, IReadOnlyList<Vector2> TileSequence)
{
    // Notes of whoever has drawn the layout; the game goes by the order of the tiles alone.
    public int Width { get; init; } = 10;
    public int Height { get; init; } = 10;
    public IReadOnlyList<int> TileLoopIds { get; init; } = [];
    public IReadOnlyList<int> NextTileIndex { get; init; } = [];
}

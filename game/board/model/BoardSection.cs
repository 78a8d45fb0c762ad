namespace Wendlow;

/// The tiles of one layout on a board. They are the same records as in the board's own list.
public sealed record BoardSection(BoardLayout Layout, int StartIndex, IReadOnlyList<TileData> Tiles);

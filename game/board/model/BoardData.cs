namespace Wendlow;

/// A city's board: the loop through the city, the path to the landmark and the loop of a special destination, and how their tiles are linked.
public sealed class BoardData
{
    const int None = -1;

    readonly List<TileData> _tiles = [];
    readonly List<int> _next = [], _previous = [];

    /// The number that the next thing on the board gets.
    public int LastId { get; private set; } = 1;

    public IReadOnlyList<TileData> Tiles => _tiles;
    public IReadOnlyList<int> NextTileIndices => _next;
    public IReadOnlyList<int> PreviousTileIndices => _previous;
    public BoardSection? MainSection { get; private set; }
    public BoardSection? LandmarkSection { get; private set; }
    public BoardSection? SpecialDestinationSection { get; private set; }
    public TileData? PlayerData { get; private set; }
    public BoardSaveData SaveData { get; private set; } = new();

    public static BoardData Create(BoardSaveData saved, BoardLayout main, BoardLayout landmark, BoardLayout destination)
    {
        var board = new BoardData { SaveData = saved };
        board.MainSection = board.CreateSection(main, loop: true);
        board.LandmarkSection = board.CreateSection(landmark, loop: false);
        board.SpecialDestinationSection = board.CreateSection(destination, loop: true);
        // The loop may have been longer when this was saved.
        if (saved.PlayerTileIndex < 0 || saved.PlayerTileIndex >= main.TileTypes.Count)
            saved.PlayerTileIndex = 0;
        board.PlayerData = new() { TileType = TileData.Player, PosIndex = saved.PlayerTileIndex, Id = board.NewId() };
        return board;
    }

    public int NewId() => LastId++;

    public BoardSection CreateSection(BoardLayout layout, bool loop)
    {
        var start = _tiles.Count;
        var count = layout.TileTypes.Count;
        for (var i = 0; i < count; i++)
        {
            _tiles.Add(new() { PosIndex = start + i, TileType = layout.TileTypes[i].ToString(), Id = NewId() });
            _next.Add(loop || i + 1 < count ? start + (i + 1) % count : None);
            _previous.Add(loop || i > 0 ? start + (i + count - 1) % count : None);
        }
        return new(layout, start, _tiles[start..]);
    }

    public TileData? TileWithIndex(int index) => index >= 0 && index < _tiles.Count ? _tiles[index] : null;

    public TileData? NextTileForIndex(int index) => index >= 0 && index < _next.Count ? TileWithIndex(_next[index]) : null;

    public TileData? PreviousTileForIndex(int index) => index >= 0 && index < _previous.Count ? TileWithIndex(_previous[index]) : null;

    /// Steps from the piece to the first landmark or newspaper that is open, its own tile included; −1 when there is none.
    public int GetNextSpecialTileOffset(Func<BoardGameTileType, bool> isUnlocked, int playerIndex)
    {
        var tiles = MainSection?.Tiles ?? [];
        for (var i = 0; i < tiles.Count; i++)
            if (IsOpenSpecialTile(tiles[(playerIndex + i) % tiles.Count], isUnlocked))
                return i;
        return None;
    }

    public static bool IsOpenSpecialTile(TileData tile, Func<BoardGameTileType, bool> isUnlocked) =>
        tile.Kind is { } kind and (BoardGameTileType.Landmark or BoardGameTileType.Newspaper) && isUnlocked(kind);

    /// The city's loop is built first, so its tiles have the lowest numbers.
    public bool IsInCity(TileData tile) => tile.PosIndex < MainSection!.Tiles.Count;
}

namespace Wendlow;

/// Something that has a place on the board: a tile, a piece, or a thing that lies on a tile.
public sealed class TileData : ITypedObject, IIdentifiableItem
{
    public const string Player = "Player", DailyQuestion = "DailyQuestion";

    /// The name of a tile's kind; other things have names of their own.
    public string TileType { get; set; } = "";

    /// The place in the board's list of tiles.
    public int PosIndex { get; set; }

    public int Id { get; set; }

    /// The type of item that a thing on the board stands for.
    public string? Data { get; set; }

    public string TypeName => TileType;
    public int ID => Id;

    public void SetID(int id) => Id = id;

    /// Null for what is no tile.
    public BoardGameTileType? Kind => Enum.TryParse<BoardGameTileType>(TileType, out var kind) ? kind : null;

    public bool Is(BoardGameTileType kind) => Kind == kind;
}

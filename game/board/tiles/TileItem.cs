namespace Wendlow;

/// Stands for a tile of no particular kind, should a type's name be asked for. Nothing asks so far. The tiles of a board are `TileData`.
public sealed class TileItem : ITypedObject
{
    public string TypeName => "DefaultTile";
}

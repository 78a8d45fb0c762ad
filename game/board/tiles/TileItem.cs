namespace Wendlow;

/// Stands for a tile of no particular kind, where a type's name is asked for. The tiles of a board are `TileData`.
public sealed class TileItem : ITypedObject
{
    public string TypeName => "DefaultTile";
}

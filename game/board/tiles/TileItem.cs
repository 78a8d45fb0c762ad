namespace Wendlow;

/// Stands for a tile of no particular kind, where a type's name is asked for.
public sealed class TileItem : ITypedObject
{
    public string TypeName => "DefaultTile";
}

namespace Wendlow;

/// How far a tile has been opened.
public enum TileState
{
    Locked,
    Purchased,
    Unlocked,
    Removed,
}

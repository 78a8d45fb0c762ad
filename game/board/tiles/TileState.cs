namespace Wendlow;

/// How far a tile has been opened. In play it is either locked or unlocked.
public enum TileState
{
    Locked,
    Purchased,
    Unlocked,
    Removed,
}

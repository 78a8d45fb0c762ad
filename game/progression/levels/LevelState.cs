namespace Wendlow;

/// Whether the player has reached a level, works towards it, or does not yet.
public enum LevelState
{
    Unlocked,
    Current,
    Locked,
}

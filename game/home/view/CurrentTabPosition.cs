namespace Wendlow;

/// Where the current page lies, seen from the board's.
public enum CurrentTabPosition
{
    Left,
    Center,
    Right,
}

namespace Wendlow;

/// The edge of the board at which a button stands.
public enum HUDSide
{
    Left,
    Right,
}

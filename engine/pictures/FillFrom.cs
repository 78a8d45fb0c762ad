namespace Engine;

/// Where a picture that is shown in part begins.
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,
    /// Like the hand of a clock, from twelve.
    Clock,
}

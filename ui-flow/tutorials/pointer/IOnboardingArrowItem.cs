namespace Vistrel;

public enum ArrowDirection
{
    Up,
    Down,
    Left,
    Right,
}

public interface IOnboardingArrowItem
{
    void SetArrowDirection(ArrowDirection direction);

    /// The anchor is the point of the target at which it points: 0 is left or bottom, 1 right or top.
    /// Where an arrow points up by being mirrored, Y counts from the top.
    void SetArrowDirection(ArrowDirection direction, Vector2 anchor);
}

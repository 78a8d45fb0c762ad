namespace Engine;

/// A finger on the screen; the left mouse button is finger 0. Positions are pixels from the lower left corner.
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, Vector2 Delta);

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
}

namespace Engine;

/// A place on a print, in shares of its size. Rows count from the top.
public readonly record struct Cell(float X, float Y, float Width, float Height)
{
    public Vector2 At(float across, float down) => new(X + Width * across, Y + Height * down);
}

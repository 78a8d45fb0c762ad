namespace Engine;

/// A rectangle in canvas units, y up; X and Y are its lower left corner. (Tutorials and `PlaceExtension.Over` keep the middle there, and say so.)
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public Vector2 Size => new(Width, Height);

    public bool Meets(Rect other) => X < other.Right && other.X < Right && Y < other.Top && other.Y < Top;

    public bool Contains(Vector2 point) => point.X >= X && point.X <= Right && point.Y >= Y && point.Y <= Top;
}

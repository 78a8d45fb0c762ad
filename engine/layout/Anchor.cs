namespace Engine;

/// Where a node hangs in its parent: a point, or two opposite corners between which it stretches. 0 is left or bottom, 1 right or top.
public readonly record struct Anchor(Vector2 Min, Vector2 Max)
{
    public static readonly Anchor Fill = new(Vector2.Zero, Vector2.One);
    public static readonly Anchor Center = At(0.5f, 0.5f);
    public static readonly Anchor Top = At(0.5f, 1), Bottom = At(0.5f, 0), Left = At(0, 0.5f), Right = At(1, 0.5f);
    public static readonly Anchor TopLeft = At(0, 1), TopRight = At(1, 1), BottomLeft = At(0, 0), BottomRight = At(1, 0);
    public static readonly Anchor FillTop = new(new(0, 1), new(1, 1)), FillBottom = new(new(0, 0), new(1, 0));
    public static readonly Anchor FillLeft = new(new(0, 0), new(0, 1)), FillRight = new(new(1, 0), new(1, 1));
    public static readonly Anchor FillAcross = new(new(0, 0.5f), new(1, 0.5f)), FillDown = new(new(0.5f, 0), new(0.5f, 1));

    public Vector2 Middle => (Min + Max) / 2;
    public bool StretchesAcross => Min.X != Max.X;
    public bool StretchesDown => Min.Y != Max.Y;

    public static Anchor At(float x, float y) => new(new(x, y), new(x, y));
}

namespace Olvix;

/// As large as another node, which may lie anywhere, within limits.
public class NestedRectTransformSizeFitter : Node2D
{
    public Node2D? Target { get; set; }
    public bool FitSizeX { get; init; } = true;
    public bool FitSizeY { get; init; } = true;
    public Vector2 SizeFitOffset { get; init; }

    /// The least and the most; 0 is no limit.
    public Vector2 MinMaxSizeX { get; init; }
    public Vector2 MinMaxSizeY { get; init; }

    public void UpdateSize()
    {
        if (!Target.IsAlive())
            return;
        if (FitSizeX)
            Width = Within(Target.Area.Width + SizeFitOffset.X, MinMaxSizeX);
        if (FitSizeY)
            Height = Within(Target.Area.Height + SizeFitOffset.Y, MinMaxSizeY);
    }

    protected override void Update() => UpdateSize();

    static float Within(float length, Vector2 limits)
    {
        var least = Math.Max(0, limits.X);
        return length < least ? least : limits.Y > 0 ? Math.Min(length, limits.Y) : length;
    }
}

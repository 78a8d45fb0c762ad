namespace Vistrel;

/// Is drawn as large as the canvas allows, whatever its own size.
public sealed class ScaleToFitInCanvas : Node2D
{
    /// The share of the canvas that it takes on its tighter side.
    public float FitSize { get; init; } = 0.95f;

    protected override void Arranged()
    {
        if (Area is { Width: > 0, Height: > 0 })
            Scale = new(FitSize * Math.Min(Canvas.Size.X / Area.Width, Canvas.Size.Y / Area.Height));
    }
}

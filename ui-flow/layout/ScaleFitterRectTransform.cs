namespace Vistrel;

/// Grows and shrinks with the size of another node, so that what was made for one size fits all.
public sealed class ScaleFitterRectTransform : Node2D
{
    public Node2D? TargetRectTransform { get; init; }
    public Vector2 ReferenceSizeForScaleOne { get; init; } = new(500);

    /// Fits inside the target; otherwise it covers it.
    public bool UseMinSize { get; init; } = true;

    public Vector2 MaximumScale { get; init; } = new(1000);
    public Vector2 BaseScale { get; init; } = Vector2.One;

    protected override void Arranged()
    {
        if (TargetRectTransform is not { Area: var area })
            return;
        var ratio = new Vector2(area.Width, area.Height) / ReferenceSizeForScaleOne;
        Scale = Vector2.Min(MaximumScale, BaseScale * (UseMinSize ? Math.Min(ratio.X, ratio.Y) : Math.Max(ratio.X, ratio.Y)));
    }
}

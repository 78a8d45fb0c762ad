namespace Olvix;

/// Keeps a text clear of something at its left whose width changes.
public sealed class TextMarginFitter(Label text, Node2D marginTransform) : Node
{
    /// The text reaches out to the left by that width instead.
    public bool Inverted { get; init; }

    public void SetMargin() => text.Margins = new(Inverted ? -marginTransform.Area.Width : marginTransform.Area.Width, 0, 0, 0);

    protected override void Update() => SetMargin();
}

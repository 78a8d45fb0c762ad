namespace Olvix;

/// The colours at the corners of each letter. Letters are narrow, so they run from the mean of the upper two to that of the lower two.
public readonly record struct VertexGradient(SKColor TopLeft, SKColor TopRight, SKColor BottomLeft, SKColor BottomRight)
{
    public VertexGradient(SKColor top, SKColor bottom) : this(top, top, bottom, bottom)
    {
    }

    public TextStyle On(TextStyle style) => style with { Color = Calc.Blend(TopLeft, TopRight, 0.5f), Feet = Calc.Blend(BottomLeft, BottomRight, 0.5f) };
}

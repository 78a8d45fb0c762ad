namespace Wendlow;

/// Lies on the edge of a card and makes it shine.
public sealed class GoldenFrame : Node2D
{
    protected override bool FadesItself => true;

    protected override void Draw(SKCanvas canvas)
    {
        var face = Area with { Bottom = Area.Bottom - 6 };
        canvas.Rim(SKRect.Inflate(face, 3, 3), Radii.Card + 3, Hues.Gold.Pale(0.4f).Fade(0.5f * Alpha), 16);
        canvas.Rim(SKRect.Inflate(face, -2, -2), Radii.Card - 2, Hues.Gold.Fade(Alpha), 9);
    }
}

/*
 * Draws a dark disc and, above 0, a golden arc on it.
 */
namespace Vistrel;

/// Progress that runs round something, from the top.
public sealed class ProgressRing : Node2D
{
    float _value;

    public float Value { get => _value; set => Paint(ref _value, Math.Clamp(value, 0, 1)); }

    protected override void Draw(SKCanvas canvas)
    {
        var size = Area.Width;
        var width = Area.Width * 0.075f;
        canvas.Disc(Area.MidX, Area.MidY, size / 2, Hues.Night.Fade(0.82f));
        // -90 is the top, and the arc runs clockwise: 0.25 ends at the right. The inset leaves a
        // dark rim outside the line.
        if (_value > 0)
            canvas.DrawArc(SKRect.Inflate(Area, -width * 0.85f, -width * 0.85f), -90, 360 * _value, false, Brush.Line(Hues.Gold, width));
    }
}

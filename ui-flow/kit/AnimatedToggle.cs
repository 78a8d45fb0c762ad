/*
 * Draws a switch from _way alone, 0 for off and 1 for on, which Updated moves by a tween while
 * shown and at once otherwise.
 */
namespace Vistrel;

/// Switches something on or off. The knob follows every change, the player's and the code's.
public sealed class AnimatedToggle : Toggle
{
    float _way;
    Tween? _sliding;

    public AnimatedToggle()
    {
        Size = new(136, 76);
        Updated += on =>
        {
            // The old tween must not go on writing _way; the new one starts wherever the knob is.
            _sliding?.Stop();
            if (Shown)
                _sliding = new Tween(this, _way, on ? 1 : 0, 0.15f, Slide);
            else
                Slide(on ? 1 : 0);
        };
    }

    protected override void Draw(SKCanvas canvas)
    {
        var height = Area.Height;
        Surface.Hollow(Calc.Blend(Hues.Off, Hues.Go, _way), height / 2).Draw(canvas, Area);
        // At 136 by 76 the left edge runs from 5 to 65.
        var knob = SKRect.Create(5 + (Area.Width - height) * _way, 6, height - 10, height - 8);
        Surface.Slab(Hues.Paper, height / 2, 6).Draw(canvas, knob);
    }

    void Slide(float way)
    {
        _way = way;
        Redraw();
    }
}

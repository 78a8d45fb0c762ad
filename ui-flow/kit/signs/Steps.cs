/*
 * Splits the width into `Total` equal pieces with gaps between them and draws the first `Done`
 * filled, the rest hollow.
 */
namespace Vistrel;

/// Progress in a few equal steps.
public sealed class Steps : Node2D
{
    const float Gap = 8;

    SKColor _tone = Hues.Go;
    int _done, _total = 1;

    public Steps() => Height = 28;

    public int Done { get => _done; set => Paint(ref _done, value); }
    /// <summary>
    /// At least 1, since `Draw` divides by it.
    /// </summary>
    public int Total { get => _total; set => Paint(ref _total, Math.Max(1, value)); }
    public SKColor Tone { get => _tone; set => Paint(ref _tone, value); }

    protected override void Draw(SKCanvas canvas)
    {
        // Four steps in a width of 200 are (200 - 24) / 4 = 44 wide and start at 0, 52, 104 and
        // 156.
        var width = (Area.Width - Gap * (_total - 1)) / _total;
        for (var i = 0; i < _total; i++)
        {
            var step = SKRect.Create(i * (width + Gap), 0, width, Area.Height);
            // `Done` is not limited: above `Total` all steps are filled, below 1 none.
            if (i < _done)
                Bar.DrawFilled(canvas, step, _tone);
            else
                Surface.Hollow(Hues.Sand.Deep(0.94f), Area.Height / 2).Draw(canvas, step);
        }
    }
}

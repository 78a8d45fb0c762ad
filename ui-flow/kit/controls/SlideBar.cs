/*
 * Draws a slider as a hollow track, a bar filled up to the knob and the knob itself, and ticks
 * whenever the nearest tenth of the way changes.
 */
namespace Vistrel;

/// A value to drag, such as a volume.
public sealed class SlideBar : Slider
{
    const float Knob = 68;
    const int Notches = 10;

    static readonly PlayAudioTriggerEffect Tick = new("WheelTick", spread: 0.05f);

    /// <summary>
    /// No share from 0 to 1 gives -1, so the first change ticks.
    /// </summary>
    int _notch = -1;

    public SlideBar()
    {
        Height = 76;
        Changed += _ => TickAtNotch();
    }

    protected override float Inset => Knob / 2;

    protected override void Draw(SKCanvas canvas)
    {
        var middle = Area.MidY;
        var track = SKRect.Create(0, Area.MidY - 14, Area.Width, 28);
        Surface.Hollow(Hues.Sand.Deep(0.94f), 14).Draw(canvas, track);
        // Half a knob stays free at both ends: at a width of 468, a share of 0.5 puts the middle
        // at 34 + 400 * 0.5 = 234.
        var x = Inset + (Area.Width - Knob) * Share;
        Bar.DrawFilled(canvas, new(4, middle - 10, Math.Max(24, x), middle + 10), Enabled ? Hues.Go : Hues.Off);
        Surface.Slab(Hues.Paper, Knob / 2, 8).Draw(canvas, SKRect.Create(x - Knob / 2, middle - Knob / 2 + 2, Knob, Knob));
    }

    void TickAtNotch()
    {
        var notch = (int)MathF.Round(Share * Notches);
        if (notch != _notch)
            Tick.Trigger();
        _notch = notch;
    }
}

/*
 * Draws a rounded track and fills it from the left by `Value`, with an optional text in the
 * middle. `DrawFilled` paints the fill and its shine for `SlideBar` too.
 */
namespace Vistrel;

/// Progress towards something. One with a text in it has to be given more height.
public sealed class Bar : Node2D
{
    readonly Label _label;
    SKColor _tone = Hues.Gold;
    float _value;
    bool _dark;

    public Bar()
    {
        Height = 28;
        Children = [_label = new Label { Align = Align.Center }];
    }

    /// <summary>
    /// Kept from 0 to 1, so 1.4 counts as 1 and overfills nothing.
    /// </summary>
    public float Value { get => _value; set => Paint(ref _value, Math.Clamp(value, 0, 1)); }
    public SKColor Tone { get => _tone; set => Paint(ref _tone, value); }

    /// Over the scene instead of on paper.
    public bool Dark { get => _dark; set => Paint(ref _dark, value); }

    public string Text { get => _label.Text; set => _label.Text = value; }

    /// <summary>
    /// The text is never smaller than 30, which is already more than the default height of 28.
    /// </summary>
    protected override void Resized() => _label.Style = Fonts.Label.At(Math.Max(30, Height * 0.74f)).In(SKColors.White, Hues.Ink);

    protected override void Draw(SKCanvas canvas)
    {
        var half = Area.Height / 2;
        if (_dark)
            Surface.Patch(Hues.Night.Fade(0.82f), half).Draw(canvas, Area);
        else
            Surface.Hollow(Hues.Sand.Deep(0.94f), half).Draw(canvas, Area);
        if (_value <= 0)
            return;
        var track = SKRect.Inflate(Area, -4, -4);
        // The fill is at least as long as it is high, to keep its round ends. In a track of 192 by
        // 20, 0.05 gives 20 instead of 9.6, and 0.5 gives 96.
        DrawFilled(canvas, track with { Right = track.Left + Math.Min(track.Width, Math.Max(track.Height, track.Width * _value)) }, _tone);
    }

    internal static void DrawFilled(SKCanvas canvas, SKRect area, SKColor tone)
    {
        var height = area.Height;
        canvas.Box(area, height / 2, tone);
        // Set in by 0.4 of the height at both ends, so even the shortest fill, 20 by 20, keeps a
        // shine 4 wide.
        var shine = new SKRect(area.Left + height * 0.4f, area.Top + height * 0.16f, area.Right - height * 0.4f, area.Top + height * 0.36f);
        canvas.Box(shine, height * 0.1f, SKColors.White.Fade(0.4f));
    }
}

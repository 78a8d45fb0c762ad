namespace Vistrel;

/// A count of things that wait for the player; "!" without a count, "NEW" for what was never seen, "+" where more can be had.
public sealed class Badge : Node2D
{
    readonly Label _label;

    public Badge()
    {
        (Height, MinWidth) = (50, 50);
        Children = [_label = new Label { Style = Fonts.Label.At(32).In(SKColors.White), Align = Align.Center, Margins = new(14, 0) }];
        Active = false;
    }

    /// Empty: there is nothing, and no badge.
    public string Text
    {
        get => _label.Text;
        set
        {
            _label.Text = value;
            Active = value != "";
            Redraw();
        }
    }

    public int Count { set => Text = value <= 0 ? "" : value > 99 ? "99+" : value.ToString(); }

    protected override bool Snug => true;

    protected override void Draw(SKCanvas canvas)
    {
        Surface.Slab(SKColors.White, 25, 0).Draw(canvas, Area);
        canvas.Box(SKRect.Inflate(Area, -5, -5), 20, Text == "+" ? Hues.Go : Hues.Alert);
    }
}

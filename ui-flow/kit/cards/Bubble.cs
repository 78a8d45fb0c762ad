namespace Vistrel;

/// Speech, hints, what is inside a chest: a bubble whose tail points at somebody.
public class Bubble : Column
{
    Vector2 _tip = new(float.NaN);

    public Bubble(string text = "") : base(Gaps.S)
    {
        Padding = new(Gaps.M, Gaps.S, Gaps.M, Gaps.S + 8);
        Add(Label = new Label { Text = text, Style = Fonts.Body, Wrap = true, Align = Align.Center });
    }

    public Label Label { get; }

    /// Where the tail ends, from the bubble's upper left corner, y down. NaN: no tail.
    public Vector2 Tip { get => _tip; set => Paint(ref _tip, value); }

    protected override void Draw(SKCanvas canvas)
    {
        Surface.Sheet(Hues.Paper, Radii.Cell, 8).Draw(canvas, Area);
        if (float.IsNaN(_tip.X))
            return;
        var beside = _tip.X < 0 || _tip.X > Area.Width;
        var x = Calc.Clamp(_tip.X, 50, Area.Width - 50);
        var y = Calc.Clamp(_tip.Y, 40, Area.Height - 48);
        if (beside)
            canvas.Shape(Hues.Paper, new(x, y - 22), new(_tip.X, _tip.Y), new(x, y + 22));
        else
            canvas.Shape(Hues.Paper, new(x - 24, Area.MidY), new(_tip.X, _tip.Y), new(x + 24, Area.MidY));
    }
}

namespace Vistrel;

/// A hollow to write in.
public sealed class Field : TextField
{
    const float Corner = Sizes.SmallButton * 0.36f, SmallestLetters = 0.5f;

    /// With several `rows` the text wraps, and its letters shrink when the rows are full.
    public Field(string hint = "", int rows = 1) : base(Writing(rows))
    {
        CaretColor = Hues.Info;
        Height = Sizes.SmallButton + (rows - 1) * Fonts.Body.Size * TextStyle.LineStep;
        var empty = Writing(rows);
        empty.Text = hint;
        empty.Color = Hues.Quiet;
        Hint = empty;
    }

    /// For another try: Enter has still to take the keys away in this frame.
    public void FocusAgain() => Run(async token =>
    {
        await Game.NextFrame(token);
        Focus();
    });

    protected override void Draw(SKCanvas canvas)
    {
        var corner = Math.Min(Corner, Area.Height * 0.36f);
        Surface.Hollow(Hues.Sand, corner).Draw(canvas, Area);
        if (HasFocus)
            canvas.Rim(Area, corner, Hues.Info, 5);
    }

    static Label Writing(int rows) => rows == 1
        ? new() { Style = Fonts.Body, Margins = new(Gaps.M, 0), AlignDown = Align.Center }
        : new()
        {
            Style = Fonts.Body,
            Margins = new(Gaps.M, Gaps.S),
            AlignDown = Align.Start,
            Wrap = true,
            AutoSize = (Fonts.Body.Size * SmallestLetters, Fonts.Body.Size),
        };
}

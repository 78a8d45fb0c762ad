/*
 * Dresses a TextField for this kit; text and hint share margins and alignment, so that they line
 * up.
 */
namespace Vistrel;

/// A hollow to write in.
public sealed class Field : TextField
{
    public Field(string hint = "") : base(new Label { Style = Fonts.Body, Margins = new(Gaps.M, 0), AlignDown = Align.Center })
    {
        CaretColor = Hues.Info;
        Height = Sizes.SmallButton;
        Hint = new Label { Text = hint, Style = Fonts.Body.In(Hues.Quiet), Margins = new(Gaps.M, 0), AlignDown = Align.Center };
    }

    protected override void Draw(SKCanvas canvas)
    {
        Surface.Hollow(Hues.Sand, Area.Height * 0.36f).Draw(canvas, Area);
        // Comes after the hollow, which would cover it, and with the same radius to follow its
        // corners.
        if (HasFocus)
            canvas.Rim(Area, Area.Height * 0.36f, Hues.Info, 5);
    }
}

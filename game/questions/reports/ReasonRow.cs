/*
 * Shows a reason's text beside a box that is drawn by hand from the toggle's On, and keeps the
 * service's own word for it in Reason.
 */
namespace Wendlow;

/// A reason with a box to tick.
public sealed class ReasonRow : Toggle
{
    const float BoxSize = 52;

    public ReasonRow(ReportQuestionReason reason)
    {
        Reason = reason.Reason;
        Height = Sizes.SmallButton;
        // Keeps the text clear of the box, with a gap on either side; Draw places the box by the
        // same sizes.
        Children = [new Label { Text = reason.I2Reason, Style = Fonts.Label, Margins = new(BoxSize + 2 * Gaps.M, 0, Gaps.M, 0) }];
    }

    /// What the service calls it.
    public string Reason { get; }

    protected override void Draw(SKCanvas canvas)
    {
        Surface.Hollow(Hues.Sand, Radii.Cell).Draw(canvas, Area);
        if (On)
            canvas.Check(Gaps.M + BoxSize / 2, Area.MidY, BoxSize);
        else
            canvas.Disc(Gaps.M + BoxSize / 2, Area.MidY, BoxSize / 2, Hues.Paper);
    }
}

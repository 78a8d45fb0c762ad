namespace Vistrel;

/// Paper along the lower edge of the window, for whatever leads from page to page.
public class BottomBar : Node2D
{
    public BottomBar()
    {
        Solid = true;
        Anchor = Anchor.FillBottom;
        Height = Sizes.TabBar;
    }

    /// The paper reaches both edges of the window and goes on beyond the lower one, so that only its upper corners are round.
    protected override void Draw(SKCanvas canvas)
    {
        var paper = SKRect.Inflate(Area, Math.Max(0, Canvas.WindowWidth - Area.Width) / 2, 0);
        Surface.Sheet(Hues.Paper, Radii.Popup, 0).Draw(canvas, paper with { Bottom = Area.Bottom + 2 * Radii.Popup });
    }
}

namespace Wendlow;

/// Stands over the locals' tab, for a player who rolls on although somebody could be helped.
public sealed class LocalsReminder : Node2D
{
    readonly Bubble _bubble = new(Terms.Get("Home/LocalsReminder")) { Anchor = Anchor.Fill, Padding = new(Gaps.XS, Gaps.S, Gaps.XS, Gaps.M) };

    public LocalsReminder()
    {
        Anchor = Anchor.Top;
        Pivot = new(0.5f, 0);
        Touchable = false;
        Children = [_bubble];
    }

    /// The times of the pass and of the next dice hang over the tab.
    /// In a wide window the bubble speaks from beside them, in an upright one a single line fits in below.
    protected override void FitWindow()
    {
        _bubble.Label.Style = Fonts.Small.At(Canvas.Wide ? Fonts.Small.Size : 28).In(Hues.Ink);
        Size = Canvas.Wide ? new(250, 100) : new(312, 64);
        Offset = Canvas.Wide ? new(-305, 16) : new(-168, 2);
        _bubble.Tip = new(Canvas.Wide ? 320 : 300, Height + Gaps.M);
    }

    protected override void Appeared()
    {
        Scale = Vector2.Zero;
        this.ScaleTo(1, 0.3f, Ease.OutBack);
    }
}

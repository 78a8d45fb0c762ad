namespace Wendlow;

/// Stands over the locals' tab, for a player who rolls on although somebody could be helped.
public sealed class LocalsReminder : Node2D
{
    const float Wide = 290, High = 100;

    /// To the left, clear of the time until the next dice.
    const float Aside = -165;

    readonly Bubble _bubble = new(Terms.Get("Home/LocalsReminder")) { Anchor = Anchor.Fill, Tip = new(Wide - 40, High + Gaps.M) };

    public LocalsReminder()
    {
        Anchor = Anchor.Top;
        Pivot = new(0.5f, 0);
        Offset = new(Aside, 16);
        Size = new(Wide, High);
        Touchable = false;
        _bubble.Label.Style = Fonts.Small.In(Hues.Ink);
        Children = [_bubble];
    }

    protected override void Appeared()
    {
        Scale = Vector2.Zero;
        this.ScaleTo(1, 0.3f, Ease.OutBack);
    }
}

namespace Wendlow;

/// Stands over the locals' tab, for a player who rolls on although somebody could be helped. A click on it is one on the tab.
public sealed class LocalsReminder : Node2D
{
    const float Wide = 250, High = 100;

    /// To the left, clear of the button that rolls and of the time until the next dice.
    const float Aside = -190;

    readonly Bubble _bubble = new(Terms.Get("Home/LocalsReminder")) { Anchor = Anchor.Fill, Solid = true };

    public LocalsReminder()
    {
        Anchor = Anchor.Top;
        Pivot = new(0.5f, 0);
        Size = new(Wide, High);
        _bubble.Label.Style = Fonts.Small.In(Hues.Ink);
        Children = [_bubble];
    }

    /// The time of the pass, which hangs over the tab. In an upright window the bubble stands there, and it makes room.
    public Node2D? Neighbour { get; set; }

    /// In a wide window there is room for both, and the bubble speaks from beside it.
    protected override void FitWindow()
    {
        MakeRoom(Shown);
        Offset = new(Canvas.Wide ? Aside - 115 : Aside, 16);
        _bubble.Tip = new(Canvas.Wide ? Wide + 70 : Wide, High + Gaps.M);
    }

    protected override void Appeared()
    {
        MakeRoom(true);
        Scale = Vector2.Zero;
        this.ScaleTo(1, 0.3f, Ease.OutBack);
    }

    protected override void Disappeared() => MakeRoom(false);

    void MakeRoom(bool isHere) => Neighbour?.Alpha = isHere && !Canvas.Wide ? 0 : 1;
}

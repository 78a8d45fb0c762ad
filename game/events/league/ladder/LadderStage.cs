namespace Wendlow;

/// A window on the ladder, with light behind the rank in its middle.
sealed class LadderStage : Node2D
{
    readonly Node2D _lens;

    public LadderStage(TrailmoorLeagueRankLayout ladder)
    {
        Height = 460;
        Mask = true;
        Children = [new Rays { Anchor = Anchor.Center, Size = new(760), Offset = new(0, ladder.VerticalOffset) }, _lens = new() { Children = [ladder] }];
    }

    /// Beside the standings it is narrower, and shall still show both neighbours.
    protected override void FitWindow() => _lens.Scale = new(Canvas.Wide ? 0.8f : 1);

    protected override void Clip(SKCanvas canvas) => canvas.ClipBox(Area, Radii.Card);

    protected override void Draw(SKCanvas canvas) => canvas.Box(Area, Radii.Card, Hues.Event.Pale(0.68f));
}

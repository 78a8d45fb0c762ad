namespace Wendlow;

/// The shields that the player has with her. One forgives a wrong answer.
public sealed class ShieldRow : Node2D
{
    const float ShieldSize = 92;

    readonly ItemViewPool<Image> _shields;
    readonly Label _more = new() { Style = Fonts.Label.In(SKColors.White) };

    public ShieldRow()
    {
        Size = new(440, 116);
        var places = new Row(36);
        _shields = new(places, () => new(Icons.Shield) { Solid = false, DieCut = true, Size = new(ShieldSize) });
        Children = [new Row(Gaps.M) { Justify = Align.Center, Align = Align.Center, Children = [places, _more] }];
    }

    /// Shields beyond the places that there are stand as a number behind them.
    public void Init(int amount, int places)
    {
        foreach (var (i, shield) in _shields.GetItemViews(places).Index())
            shield.Alpha = i < amount ? 1 : 0.25f;
        _more.Text = $"+{amount - places}";
        _more.Active = amount > places;
    }

    /// The last one grows, jumps over the question and breaks.
    public async Task Use(int left, Node2D target, CancellationToken token)
    {
        var flying = new Image(Icons.Shield) { Solid = false, DieCut = true, Anchor = Anchor.Center, Size = new(ShieldSize), Layer = 1 };
        Add(flying);
        flying.LayoutNow();
        flying.WorldPosition = _shields.GetItemViews()[Math.Clamp(left, 0, _shields.GetItemViews().Count - 1)].WorldPosition;
        Init(left, _shields.GetItemViews().Count);
        try
        {
            flying.ScaleTo(3, 0.6f);
            await flying.JumpTo(target.WorldPosition, 0.7f, 1, 0.6f, Ease.InOutSine).Ended.WaitAsync(token);
            await flying.ScaleTo(0, 0.2f, Ease.InBack).Ended.WaitAsync(token);
        }
        finally
        {
            flying.Destroy();
        }
    }

    protected override void Draw(SKCanvas canvas) => Surface.Patch(Hues.Night.Fade(0.82f), 44).Draw(canvas, Area);
}

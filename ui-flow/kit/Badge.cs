namespace Vistrel;

/// A count of things that wait for the player; "!" without a count, "NEW" for what was never seen, "+" where more can be had.
/// It pops up, and stirs now and then until somebody looks.
public sealed class Badge : Node2D
{
    const float PopSeconds = 0.2f;

    readonly Label _label;
    Tween? _popping;
    bool _leaving;

    public Badge()
    {
        (Height, MinWidth) = (50, 50);
        Children = [_label = new Label { Style = Fonts.Label.At(32).In(SKColors.White), Align = Align.Center, Margins = new(14, 0) }];
        Active = false;
    }

    /// Empty: there is nothing, and no badge.
    public string Text
    {
        get => Active && !_leaving ? _label.Text : "";
        set
        {
            if (value == Text)
                return;
            if (value == "")
            {
                Leave();
                return;
            }
            _label.Text = value;
            Redraw();
            if (_leaving)
                Pop();
            Active = true;
        }
    }

    /// Below 0 there is something, but nobody has counted it.
    public int Count { set => Text = value == 0 ? "" : value < 0 ? "!" : value > 99 ? "99+" : value.ToString(); }

    protected override bool Snug => true;

    protected override void Appeared()
    {
        Scale = Vector2.Zero;
        Pop();
        Run(Stir);
    }

    protected override void Disappeared()
    {
        if (_leaving)
            Active = _leaving = false;
    }

    protected override void Draw(SKCanvas canvas)
    {
        Surface.Slab(SKColors.White, 25, 0).Draw(canvas, Area);
        canvas.Box(SKRect.Inflate(Area, -5, -5), 20, _label.Text == "+" ? Hues.Go : Hues.Alert);
    }

    void Pop()
    {
        _leaving = false;
        _popping?.Stop();
        _popping = this.ScaleTo(1, PopSeconds, Ease.OutBack);
    }

    void Leave()
    {
        _popping?.Stop();
        _leaving = Shown;
        if (Shown)
            _popping = this.ScaleTo(0, PopSeconds, Ease.InBack).Then(() => Active = _leaving = false);
        else
            Active = false;
    }

    async Task Stir(CancellationToken token)
    {
        while (true)
        {
            await Game.Delay(Game.Chance.Int(5000, 10000), token);
            this.Punch(0.25f, 0.6f);
        }
    }
}

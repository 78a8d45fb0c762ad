namespace Vistrel;

/// A count of things that wait for the player; "!" without a count, "NEW" for what was never seen, "+" where more can be had.
/// It pops up, and stirs now and then until somebody looks.
public sealed class NotificationItem : Node2D
{
    const float PopSeconds = 0.2f;

    readonly Label _label;
    Tween? _popping;
    bool _leaving;
    double _nextStir;

    public NotificationItem()
    {
        Height = 50;
        MinWidth = 50;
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
            if (value != "")
                _label.Text = value;
            Redraw();
            Turn(value != "");
        }
    }

    /// Below 0 there is something, but nobody has counted it.
    public int Count { set => Text = value == 0 ? "" : value < 0 ? "!" : value > 99 ? "99+" : value.ToString(); }

    protected override bool Snug => true;

    protected override void Appeared() => Rest();

    protected override void Update()
    {
        if (Game.Time < _nextStir)
            return;
        this.Punch(0.25f, 0.6f);
        Rest();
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

    /// Only what is looked at already gets or loses its badge before the player's eyes.
    void Turn(bool on)
    {
        _popping?.Stop();
        _leaving = false;
        if (Parent is not { Shown: true })
        {
            Active = on;
            Scale = Vector2.One;
            return;
        }
        if (!Active)
            Scale = Vector2.Zero;
        Active = true;
        _leaving = !on;
        _popping = on ? this.ScaleTo(1, PopSeconds, Ease.OutBack) : this.ScaleTo(0, PopSeconds, Ease.InBack).Then(() => Active = _leaving = false);
    }

    /// Several badges do not stir together.
    void Rest() => _nextStir = Game.Time + Game.Chance.Float(5, 10);
}

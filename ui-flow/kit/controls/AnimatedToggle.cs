namespace Vistrel;

/// Switches something on or off. The knob follows every change, the player's and the code's.
public sealed class AnimatedToggle : Toggle
{
    const float Seconds = 0.2f;

    float _way;
    float _stretch = 1;
    Tween? _sliding;

    public AnimatedToggle()
    {
        Size = new(136, 76);
        Updated += _ => Slide(Shown ? Seconds : 0);
        Clicked += PlayAudioTriggerEffect.Click.Trigger;
    }

    public SKColor DisabledColor { get; init; } = Hues.Off;
    public SKColor EnabledColor { get; init; } = Hues.Go;
    public Ease MoveAnimationCurve { get; init; } = Ease.OutQuad;

    /// The width of the knob on its way.
    public Curve ScaleAnimationCurve { get; init; } = new(new(0, 1), new(0.4f, 1.15f), new(1, 1));

    protected override void Appeared()
    {
        base.Appeared();
        Slide(0);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var height = Area.Height;
        Surface.Hollow(Calc.Blend(DisabledColor, EnabledColor, _way), height / 2).Draw(canvas, Area);
        var knob = SKRect.Create(5 + (Area.Width - height) * _way, 6, height - 10, height - 8);
        knob.Inflate(knob.Width * (_stretch - 1) / 2, 0);
        Surface.Slab(Hues.Paper, height / 2, 6).Draw(canvas, knob);
    }

    void Slide(float seconds)
    {
        var from = _way;
        _sliding?.Stop();
        _sliding = new Tween(this, 0, 1, seconds, t =>
        {
            _way = Calc.Mix(from, On ? 1 : 0, t >= 1 ? 1 : MoveAnimationCurve.At(t));
            _stretch = ScaleAnimationCurve.At(t);
            Redraw();
        }, Ease.Linear);
    }
}

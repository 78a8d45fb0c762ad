namespace Wendlow;

/// Bulbs on the rim of a wheel, which flash in turn while they are shown.
public sealed class SpinWheelLights : Node2D
{
    const float Flash = 0.7f, Dark = 0.25f, BulbRadius = 12;

    readonly TweenAnimation[] _tweenAnimations;

    /// Of so many `bulbs`, every `turns`-th flashes at the same time.
    public SpinWheelLights(float radius, int bulbs, int turns = 3)
    {
        Anchor = Anchor.Center;
        Size = new(2 * (radius + BulbRadius));
        _tweenAnimations = new TweenAnimation[turns];
        for (var turn = 0; turn < turns; turn++)
        {
            var chain = Add(new Chain(radius, bulbs / turns, (float)turn / bulbs));
            _tweenAnimations[turn] = new(this, Flash, part => chain.Brightness = Calc.Mix(1, Dark, part)) { Ease = Ease.InSine };
        }
    }

    public float Delay { get; init; } = 0.3f;

    protected override void Appeared() => Run(async token =>
    {
        for (var index = 0; ; index = (index + 1) % _tweenAnimations.Length)
        {
            await Game.Seconds(Delay, token);
            _tweenAnimations[index].Restart();
        }
    });

    /// `first` is the place of its first bulb, as a share of the round.
    sealed class Chain(float radius, int bulbs, float first) : Node2D
    {
        public float Brightness { get; set => Paint(ref field, value); } = Dark;

        protected override void Draw(SKCanvas canvas)
        {
            var color = Calc.Blend(Hues.Gold.Deep(0.5f), Hues.Gold.Pale(0.7f), Brightness);
            for (var i = 0; i < bulbs; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * (first + (float)i / bulbs));
                canvas.Disc(Area.MidX - sin * radius, Area.MidY - cos * radius, BulbRadius, color);
            }
        }
    }
}

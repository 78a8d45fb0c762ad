namespace Engine;

/// How a motion spreads over its time. The default starts fast and comes to rest softly, like `OutQuad`.
public readonly record struct Ease
{
    const float UsualOvershoot = 1.70158f;

    readonly Shape? _shape;
    readonly Direction _direction;
    readonly float? _overshoot;

    Ease(Shape shape, Direction direction)
    {
        _shape = shape;
        _direction = direction;
    }

    delegate float Shape(float t, float overshoot);

    enum Direction
    {
        Out,
        In,
        InOut,
    }

    /// How far the `Back` eases swing over their ends.
    public float Overshoot
    {
        get => _overshoot ?? UsualOvershoot;
        init => _overshoot = value;
    }

    public static Ease Linear { get; } = new((t, _) => t, Direction.In);
    public static Ease Smooth { get; } = new((t, _) => Calc.Smooth(t), Direction.In);
    public static Ease InSine { get; } = new(Sine, Direction.In);
    public static Ease OutSine { get; } = new(Sine, Direction.Out);
    public static Ease InOutSine { get; } = new(Sine, Direction.InOut);
    public static Ease InQuad { get; } = new(Quad, Direction.In);
    public static Ease OutQuad { get; } = new(Quad, Direction.Out);
    public static Ease InOutQuad { get; } = new(Quad, Direction.InOut);
    public static Ease InCubic { get; } = new(Cubic, Direction.In);
    public static Ease OutCubic { get; } = new(Cubic, Direction.Out);
    public static Ease InOutCubic { get; } = new(Cubic, Direction.InOut);
    public static Ease InOutQuart { get; } = new(Quart, Direction.InOut);
    public static Ease OutQuint { get; } = new(Quint, Direction.Out);
    public static Ease OutExpo { get; } = new(Expo, Direction.Out);
    public static Ease InBounce { get; } = new(Bounce, Direction.In);
    public static Ease OutBounce { get; } = new(Bounce, Direction.Out);
    public static Ease InBack { get; } = new(Back, Direction.In);
    public static Ease OutBack { get; } = new(Back, Direction.Out);
    public static Ease InOutBack { get; } = new(Back, Direction.InOut);

    public static implicit operator Ease(Curve curve) => new((t, _) => curve.At(t), Direction.In);

    /// The way covered after the part `t` of the time.
    public float At(float t)
    {
        var shape = _shape ?? Quad;
        return _direction switch
        {
            Direction.In => shape(t, Overshoot),
            Direction.Out => 1 - shape(1 - t, Overshoot),
            // Half the way is left for each swing, so it must reach further to look the same.
            _ when t < 0.5f => shape(2 * t, Overshoot * 1.525f) / 2,
            _ => 1 - shape(2 - 2 * t, Overshoot * 1.525f) / 2,
        };
    }

    /// From one value to another; the end is met exactly.
    public float Mix(float from, float to, float t)
    {
        var weight = At(t);
        return MathF.Abs(weight - 1) < 1e-6f ? to : from + (to - from) * weight;
    }

    static float Sine(float t, float _) => 1 - MathF.Cos(t * MathF.PI / 2);
    static float Quad(float t, float _) => t * t;
    static float Cubic(float t, float _) => t * t * t;
    static float Quart(float t, float _) => t * t * t * t;
    static float Quint(float t, float _) => t * t * t * t * t;
    static float Expo(float t, float _) => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));
    static float Back(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);

    static float Bounce(float t, float _)
    {
        // Four hops on the way back from the end, each a quarter as high as the one before.
        var left = 1 - t;
        const float Gravity = 7.5625f;
        var (middle, height) = left switch
        {
            < 1 / 2.75f => (0f, 0f),
            < 2 / 2.75f => (1.5f / 2.75f, 0.75f),
            < 2.5f / 2.75f => (2.25f / 2.75f, 0.9375f),
            _ => (2.625f / 2.75f, 0.984375f),
        };
        return 1 - (Gravity * (left - middle) * (left - middle) + height);
    }
}

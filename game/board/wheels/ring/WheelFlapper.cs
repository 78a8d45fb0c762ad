namespace Wendlow;

/// The pointer over a wheel: each pin knocks it aside, and it springs back. Angles are degrees, to the left.
public sealed class WheelFlapper : Node2D
{
    /// In longer steps a spring would swing higher and higher.
    const float LongestStep = 1 / 30f;
    const float AtRest = 0.1f;

    float _velocity;
    bool _pushed;

    public WheelFlapper()
    {
        Anchor = Anchor.Top;
        Pivot = new(0.5f, 0.64f);
        Offset = new(0, 62);
        Size = new(100, 140);
    }

    /// How far the wheel turns while a pin holds the pointer, and how far aside the pointer is then.
    public float PinSize { get; init; } = 6;
    public float MaxRotation { get; init; } = -30;

    public float Spring { get; init; } = 300;
    public float Damping { get; init; } = 6;

    /// The share of the wheel's speed that a pin passes on.
    public float ConserveSpeed { get; init; } = 1;

    public ITriggerEffect? SpringBackEffect { get; init; } = new PlayAudioTriggerEffect("WheelTick", spread: 0.05f);

    /// Once a frame. `passed` tells how far the last pin has come past the top.
    public void Follow(float passed, float wheelSpeed)
    {
        if (passed < PinSize)
        {
            _pushed = true;
            _velocity = -wheelSpeed * ConserveSpeed;
            Angle = passed / PinSize * MaxRotation;
            return;
        }
        if (_pushed)
            SpringBackEffect?.Trigger();
        _pushed = false;

        var step = Math.Min(Game.Delta, LongestStep);
        _velocity -= Spring * Angle * step;
        var angle = Calc.Mix(Angle + _velocity * step, 0, Damping * step);
        _velocity = Calc.Mix(_velocity, 0, Damping * step);
        Angle = Math.Abs(angle) + Math.Abs(_velocity) < AtRest ? 0 : angle;
    }

    protected override void Draw(SKCanvas canvas)
    {
        foreach (var (tone, edge) in (ReadOnlySpan<(SKColor, float)>)[(SKColors.White, 0), (Hues.Title, 12)])
        {
            canvas.Disc(Area.MidX, Area.MidX, Area.MidX - edge, tone);
            canvas.Shape(tone, new(edge + 4, Area.MidX + 16), new(Area.Right - edge - 4, Area.MidX + 16), new(Area.MidX, Area.Bottom - edge * 1.6f));
        }
        canvas.Disc(Area.MidX, Area.MidX, 16, SKColors.White);
    }
}

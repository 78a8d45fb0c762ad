namespace Wendlow;

/// A wheel of prizes that turns under its pointer, and comes to rest on the prize that was drawn before. Angles are degrees, to the left.
public sealed class WheelItemSpinner : Node2D
{
    const float Quickness = 5;

    /// The part of a sector in which the pointer may come to rest.
    const float Landing = 0.7f;

    /// How long each pin holds the pointer aside, how far, and how it swings back.
    const float PinSize = 6, MostDeflection = 35, Spring = 300, Damping = 6;

    static readonly PlayAudioTriggerEffect Tick = new("Click");

    readonly SpinWheelArea _wheel = new();
    readonly Pointer _pointer = new();
    float _speed, _targetSpeed, _rotation, _deflection, _swing;
    bool _braking, _pushed;

    public WheelItemSpinner() => Children = [_wheel, _pointer];

    float Sector => 360f / _wheel.Count;

    /// One sector for each, clockwise from the top.
    public void Init(IReadOnlyList<IEconomyItem> items)
    {
        _wheel.Init([.. items.Select(item => item.Amount.GetPrettyNumber())]);
        _rotation = 0;
        _speed = 0;
        _braking = false;
    }

    public void SetTargetSpeed(float speed) => _targetSpeed = speed;

    /// Slows down evenly, with a little help on the way.
    public async Task SpinToPosition(int target, float duration)
    {
        var from = _rotation;
        var speed = _speed;
        var goal = (target + Game.Chance.Float(-Landing / 2, Landing / 2)) * Sector;
        var help = Calc.Turn(from + speed * duration / 2, goal);
        _braking = true;
        await new Tween(this, 0, 1, duration, part => Turn(from + speed * duration * (part - part * part / 2) + Calc.Smooth(part) * help), Ease.Linear).Ended;
        _speed = 0;
        _targetSpeed = 0;
    }

    protected override void Update()
    {
        if (!_braking)
        {
            _speed += (_targetSpeed - _speed) * Math.Clamp(Quickness * Game.Delta, 0, 1);
            Turn(_rotation + _speed * Game.Delta);
        }
        MovePointer((_rotation + Sector / 2) % Sector);
    }

    void Turn(float rotation) => _wheel.Angle = _rotation = rotation;

    /// `passed` tells how far the last pin has come past the top.
    void MovePointer(float passed)
    {
        if (passed < PinSize && (_speed > 1 || _braking))
        {
            if (!_pushed)
                Tick.Trigger();
            _pushed = true;
            _swing = 0;
            _deflection = passed / PinSize * MostDeflection;
        }
        else
        {
            _pushed = false;
            // In long frames a spring would swing higher and higher.
            var step = Math.Min(Game.Delta, 1 / 30f);
            _swing = (_swing - Spring * _deflection * step) * (1 - Damping * step);
            _deflection = Math.Abs(_deflection) + Math.Abs(_swing) < 0.1f ? 0 : (_deflection + _swing * step) * (1 - Damping * step);
        }
        _pointer.Angle = _deflection;
    }

    sealed class Pointer : Node2D
    {
        public Pointer()
        {
            Anchor = Anchor.Top;
            Pivot = new(0.5f, 0.8f);
            Offset = new(0, 10);
            Size = new(110, 150);
        }

        protected override void Draw(SKCanvas canvas)
        {
            foreach (var (tone, edge) in (ReadOnlySpan<(SKColor, float)>)[(SKColors.White, 0), (Hues.Alert, 12)])
            {
                canvas.Disc(Area.MidX, Area.MidX, Area.MidX - edge, tone);
                canvas.Shape(tone, new(edge + 8, Area.MidX + 14), new(Area.Right - edge - 8, Area.MidX + 14), new(Area.MidX, Area.Bottom - edge * 1.6f));
            }
            canvas.Disc(Area.MidX, Area.MidX, 16, SKColors.White);
        }
    }
}

namespace Engine;

/// A value that is dragged along a line. Its look belongs to whoever derives from it.
public class Slider : Node2D
{
    float _min, _max = 1, _value;

    public Slider() => Solid = true;

    /// The player has moved it; code that sets `Value` does not raise it.
    public event Action<float>? Changed;

    /// Every change, for looks that follow it.
    public event Action<float>? Updated;

    public bool Enabled { get; set; } = true;

    // The value is kept as it was set and cut when it is read, so that the three may come in any order.
    public float Min { get => _min; set => Set(ref _min, value); }
    public float Max { get => _max; set => Set(ref _max, value); }
    public float Value { get => Calc.Clamp(_value, _min, _max); set => Set(ref _value, value); }

    /// 0 at the left end, 1 at the right one.
    public float Share => _max > _min ? (Value - _min) / (_max - _min) : 0;

    /// Room at both ends into which the middle of the knob does not go.
    protected virtual float Inset => 0;

    protected internal override void PointerDown(PointerEvent e)
    {
        if (!Enabled || !InteractiveHere)
            return;
        e.Take();
        Follow(e);
    }

    protected internal override void DragBegin(PointerEvent e)
    {
        if (!Enabled || !InteractiveHere || Math.Abs(e.Travel.Y) > Math.Abs(e.Travel.X))
            return;
        e.Take();
    }

    protected internal override void Drag(PointerEvent e) => Follow(e);

    void Follow(PointerEvent e)
    {
        var length = Area.Width - 2 * Inset;
        if (length <= 0)
            return;
        var before = Value;
        Value = _min + (_max - _min) * Math.Clamp((FromCanvas(e.At).X - Inset) / length, 0, 1);
        if (Value != before)
            Guard.CallAll(Changed, Value);
    }

    void Set(ref float field, float value)
    {
        var before = Value;
        field = value;
        Redraw();
        if (Value != before)
            Guard.CallAll(Updated, Value);
    }
}

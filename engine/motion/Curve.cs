namespace Engine;

/// A line through points in time, each with the slope at which it arrives and leaves. Its values may lie below 0 and above 1.
public sealed class Curve
{
    readonly CurveKey[] _keys;

    public Curve(params CurveKey[] keys) => _keys = [.. keys.OrderBy(key => key.Time)];

    /// Before the first and after the last key their values hold; a curve without keys is 0.
    public float At(float time)
    {
        if (_keys.Length == 0)
            return 0;
        var next = 0;
        while (next < _keys.Length && _keys[next].Time <= time)
            next++;
        if (next == 0)
            return _keys[0].Value;
        if (next == _keys.Length)
            return _keys[^1].Value;
        return Between(_keys[next - 1], _keys[next], time);
    }

    static float Between(CurveKey a, CurveKey b, float time)
    {
        var span = b.Time - a.Time;
        // An endless slope is a step: the value stays until the next key.
        if (!float.IsFinite(a.Out) || !float.IsFinite(b.In))
            return a.Value;
        var t = (time - a.Time) / span;
        var t2 = t * t;
        var t3 = t * t * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.Out
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * span * b.In;
    }
}

public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);

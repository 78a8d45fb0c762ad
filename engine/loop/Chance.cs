namespace Engine;

/// Random draws that repeat for the same seed, on every machine and in every version.
public sealed class Chance(uint seed)
{
    ulong _state = seed;

    /// From `from` up to, but not including, `to`; `from` when both are equal.
    public int Int(int from, int to) => to <= from ? from : from + (int)(Next() % (ulong)((long)to - from));

    public int Int(int to) => Int(0, to);

    /// Both ends included.
    public float Float(float from = 0, float to = 1) => from + (to - from) * ((Next() >> 40) / (float)0xFFFFFF);

    public bool Hit(float probability) => Float() < probability;

    /// As far below 0 as above it. Without any amplitude nothing is drawn.
    public float Spread(float amplitude) => amplitude == 0 ? 0 : Float(-amplitude, amplitude);

    public Vector2 InDisc(float radius = 1)
    {
        var (sin, cos) = MathF.SinCos(Float(0, MathF.Tau));
        return new Vector2(cos, sin) * (radius * MathF.Sqrt(Float()));
    }

    public Vector3 InBall(float radius = 1)
    {
        var height = Float(-1, 1);
        var (sin, cos) = MathF.SinCos(Float(0, MathF.Tau));
        var around = MathF.Sqrt(Math.Max(0, 1 - height * height));
        return new Vector3(cos * around, height, sin * around) * (radius * MathF.Cbrt(Float()));
    }

    public T Pick<T>(IReadOnlyList<T> from) => from[Int(from.Count)];

    public void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var other = Int(i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    ulong Next()
    {
        _state += 0x9E3779B97F4A7C15;
        var mixed = _state;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return mixed ^ (mixed >> 31);
    }
}

namespace Engine;

/// A curved way through knots. Its places are counted from 0 at the beginning to 1 at the end, evenly along the way.
public sealed class Spline
{
    const int StepsBetween = 32;

    readonly SplineKnot[] _knots;
    float[]? _lengths;

    public Spline(IEnumerable<SplineKnot> knots, bool closed = false)
    {
        _knots = [.. knots];
        Closed = closed;
        if (_knots.Length < 2)
            throw new ArgumentException("A way needs two knots at least.");
    }

    public bool Closed { get; }
    public int Count => _knots.Length;
    public float Length => Lengths[^1];

    public SplineKnot this[int index]
    {
        get => _knots[index];
        set
        {
            _knots[index] = value;
            _lengths = null;
        }
    }

    int Stretches => Closed ? _knots.Length : _knots.Length - 1;

    /// Way covered after each small step from the beginning.
    float[] Lengths => _lengths ??= Measure();

    /// A round way through points, with soft turns.
    public static Spline Through(IReadOnlyList<Vector3> points, bool closed = false) => new(points.Select((point, i) =>
    {
        Vector3 Near(int index) => points[closed ? (index + points.Count) % points.Count : Math.Clamp(index, 0, points.Count - 1)];
        var slope = (Near(i + 1) - Near(i - 1)) / 6;
        return new SplineKnot(point, -slope, slope);
    }), closed);

    public Vector3 Place(float t)
    {
        var (knot, part) = Find(t);
        return PlaceAt(knot, part);
    }

    /// Where the way leads at this place, with length 1.
    public Vector3 Direction(float t)
    {
        var (knot, part) = Find(t);
        // Without handles a knot has no direction of its own: look a little further on, or back at the end.
        const float Near = 0.001f;
        var way = PlaceAt(knot, Math.Min(part + Near, 1)) - PlaceAt(knot, Math.Max(part - Near, 0));
        return way == Vector3.Zero ? Vector3.Zero : Vector3.Normalize(way);
    }

    /// 0 to 1.
    public float PlaceOf(int knot) => Length > 0 ? Lengths[knot * StepsBetween] / Length : 0;

    (int Knot, float Part) Find(float t)
    {
        var way = Math.Clamp(t, 0, 1) * Length;
        var step = Array.BinarySearch(Lengths, way);
        if (step < 0)
            step = ~step - 1;
        step = Math.Clamp(step, 0, Lengths.Length - 2);
        var span = Lengths[step + 1] - Lengths[step];
        var inStep = span > 0 ? (way - Lengths[step]) / span : 0;
        return (step / StepsBetween, (step % StepsBetween + inStep) / StepsBetween);
    }

    Vector3 PlaceAt(int knot, float t)
    {
        var from = _knots[knot];
        var to = _knots[(knot + 1) % _knots.Length];
        var a = from.Place;
        var b = from.Place + from.Out;
        var c = to.Place + to.In;
        var d = to.Place;
        var left = 1 - t;
        return left * left * left * a + 3 * left * left * t * b + 3 * left * t * t * c + t * t * t * d;
    }

    float[] Measure()
    {
        var lengths = new float[Stretches * StepsBetween + 1];
        var before = _knots[0].Place;
        for (var i = 1; i < lengths.Length; i++)
        {
            var here = PlaceAt((i - 1) / StepsBetween, ((i - 1) % StepsBetween + 1) / (float)StepsBetween);
            lengths[i] = lengths[i - 1] + Vector3.Distance(before, here);
            before = here;
        }
        return lengths;
    }
}

/// `In` and `Out` are the handles, counted from the knot: the way arrives from `In` and leaves towards `Out`.
public readonly record struct SplineKnot(Vector3 Place, Vector3 In = default, Vector3 Out = default);

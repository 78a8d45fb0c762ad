using Clipper2Lib;

namespace Engine;

/// Flat outlines that can be widened, joined and cut out of each other. Bodies are pulled up from them.
public sealed class Shape
{
    const int Digits = 4;

    /// Outer edges run with positive area, holes the other way.
    readonly PathsD _paths;

    internal Shape(PathsD paths) => _paths = paths;

    internal PathsD Paths => _paths;

    public bool Empty => _paths.Count == 0;

    public (Vector2 Min, Vector2 Max) Bounds
    {
        get
        {
            var box = Clipper.GetBounds(_paths);
            return (new((float)box.left, (float)box.top), new((float)box.right, (float)box.bottom));
        }
    }

    /// Corners that fall together count once.
    public static Shape Of(IEnumerable<Vector2> points) => new(Straight([Clipper.StripNearDuplicates([.. points.Select(Point)], 1e-10, true)]));

    /// Several outlines at once; those that run the other way round are holes.
    public static Shape OfAll(IEnumerable<IEnumerable<Vector2>> outlines) => new(Straight([.. outlines.Select(points => new PathD(points.Select(Point)))]));

    public static Shape Rectangle(float left, float bottom, float right, float top) =>
        Of([new(left, bottom), new(right, bottom), new(right, top), new(left, top)]);

    /// A rectangle round 0, 0 with round corners.
    public static Shape Rounded(float width, float height, float radius, int steps = 5)
    {
        var corner = new Vector2(width, height) / 2 - new Vector2(radius);
        Vector2[] middles = [corner, new(-corner.X, corner.Y), -corner, new(corner.X, -corner.Y)];
        return Of(middles.SelectMany((middle, quarter) => Enumerable.Range(0, steps + 1).Select(i =>
            middle + radius * Direction((quarter + (float)i / steps) * MathF.PI / 2))));
    }

    public static Shape Disc(float radius, int sides = 28) => Oval(radius, radius, sides);

    public static Shape Oval(float across, float along, int sides = 64) =>
        Of(Enumerable.Range(0, sides).Select(i => Direction(i * MathF.Tau / sides) * new Vector2(across, along)));

    /// A line with a width and round ends.
    public static Shape Band(float width, IEnumerable<Vector2> line) =>
        new(Clipper.InflatePaths([[.. line.Select(Point)]], width / 2, JoinType.Round, EndType.Round, 2, Digits));

    public static Shape Joined(IEnumerable<Shape> shapes) =>
        new(Clipper.Union([.. shapes.SelectMany(shape => shape._paths)], [], FillRule.NonZero, Digits));

    public Shape Without(Shape other) => new(Clipper.Difference(_paths, other._paths, FillRule.NonZero, Digits));

    public Shape Within(Shape other) => new(Clipper.Intersect(_paths, other._paths, FillRule.NonZero, Digits));

    public Shape Grown(float by) => new(Clipper.InflatePaths(_paths, by, JoinType.Round, EndType.Polygon, 2, Digits));

    public Shape Moved(float x, float y) => new(Clipper.TranslatePaths(_paths, x, y));

    public Shape Simpler(float tolerance) => new(Clipper.SimplifyPaths(_paths, tolerance));

    /// Places every corner anew; mirroring is allowed.
    public Shape Each(Func<Vector2, Vector2> move) =>
        new(Straight([.. _paths.Select(path => new PathD(path.Select(p => Point(move(new((float)p.x, (float)p.y))))))]));

    /// The largest piece. Holes stay if they take at least this share of it.
    public Shape Largest(float holes = 0.04f)
    {
        if (Empty)
            return this;
        var area = _paths.Max(Clipper.Area);
        return new([.. _paths.Where(path => Clipper.Area(path) is var own && (own == area || own < -area * holes))]);
    }

    public bool Contains(Vector2 point) =>
        _paths.Count(path => Clipper.PointInPolygon(Point(point), path, Digits) == PointInPolygonResult.IsInside) % 2 == 1;

    internal SKPath Path()
    {
        using var builder = new SKPathBuilder();
        foreach (var path in _paths)
            builder.AddPoly([.. path.Select(p => new SKPoint((float)p.x, (float)p.y))]);
        return builder.Detach();
    }

    static PointD Point(Vector2 point) => new(point.X, point.Y);

    static Vector2 Direction(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));

    static PathsD Straight(PathsD paths) => paths.Count > 0 && Clipper.Area(paths) < 0 ? Clipper.ReversePaths(paths) : paths;
}

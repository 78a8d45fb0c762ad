using Clipper2Lib;

namespace Engine;

/// The bodies from which nearly everything is made: slabs of cardboard, turned things, dice.
partial class MeshBuilder
{
    /// Thinner is printed, not laid on: it gets no wall.
    const float Thin = 0.0121f;

    /// Pulls an outline in x and z up from one height to another, with a round upper edge. With a core the wall shows cut cardboard.
    public MeshBuilder Slab(Shape outline, float low, float high, float edge, SKColor top, SKColor side, SKColor? core = null,
        Func<Vector2, Vector2>? print = null, Vector2? pattern = null, int rings = 2, bool foot = true)
    {
        if (foot)
            _feet.Add(new(outline, high));
        if (high - low >= Thin || edge > 0)
            foreach (var path in outline.Paths)
                new Wall(this, path, low, high, edge, top, side, core, rings).Build();
        Cap(outline, high, edge, top, print, pattern ?? Vertex.Plain);
        return this;
    }

    /// A slab whose edge has a cross-section of its own.
    public MeshBuilder Swept(Shape outline, float low, float high, EdgeCut edge, SKColor top, SKColor side, Func<Vector2, Vector2>? print = null)
    {
        var outer = outline.Grown(edge.Offset);
        foreach (var path in outer.Paths)
            new Wall(this, path, low, high, edge.Width, top, side, null, 0).Sweep(edge.Profile);
        Cap(outer, high, edge.Width, top, print, Vertex.Plain);
        return this;
    }

    /// Stands a lying body up: its top looks to the viewer, its far edge points up.
    public MeshBuilder Upright()
    {
        var standing = new MeshBuilder();
        foreach (var corner in _corners)
            standing._corners.Add(corner with
            {
                Place = new(corner.Place.X, corner.Place.Z, -corner.Place.Y),
                Normal = new(corner.Normal.X, corner.Normal.Z, -corner.Normal.Y),
            });
        return standing;
    }

    /// A body as from a lathe: points of radius and height, from the bottom up.
    public MeshBuilder Turned(int sides, SKColor color, params ReadOnlySpan<Vector2> line) => Striped(sides, color, color, line);

    /// The same with stripes of two colours from the bottom to the top.
    public MeshBuilder Striped(int sides, SKColor color, SKColor other, params ReadOnlySpan<Vector2> line)
    {
        var paints = (Vertex.Pack(color), Vertex.Pack(other));
        var points = line.ToArray();
        for (var k = 0; k + 1 < points.Length; k++)
            for (var i = 0; i < sides; i++)
                Quad(At(i, i, k), At(i, i, k + 1), At(i, i + 1, k + 1), At(i, i + 1, k));
        _feet.Add(new(Shape.Disc(points.Max(p => p.X)), points.Max(p => p.Y)));
        return this;

        Vertex At(int side, int i, int k)
        {
            var paint = side % 2 == 0 ? paints.Item1 : paints.Item2;
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            var along = Vector2.Normalize(points[Math.Min(k + 1, points.Length - 1)] - points[Math.Max(k - 1, 0)]);
            return new(new(points[k].X * cos, points[k].Y, points[k].X * sin), new(along.Y * cos, -along.X, along.Y * sin), Vertex.Plain, paint);
        }
    }

    /// A cube with round edges. The faces lie right, on top, behind, left, below and in front.
    public MeshBuilder Cube(float size, float round, IReadOnlyList<Cell> faces, int steps = 7)
    {
        var half = size / 2;
        var flat = size / 2 - round;
        Vector3 x = Vector3.UnitX, y = Vector3.UnitY, z = Vector3.UnitZ;
        (Vector3 Out, Vector3 Right, Vector3 Up)[] sides = [(x, z, y), (y, x, z), (z, -x, y), (-x, -z, y), (-y, x, -z), (-z, x, y)];
        for (var f = 0; f < 6; f++)
            for (var i = 0; i < steps; i++)
                for (var j = 0; j < steps; j++)
                    Quad(At(f, i, j), At(f, i, j + 1), At(f, i + 1, j + 1), At(f, i + 1, j));
        return this;

        float Line(int i) => i == 0 ? -half : i == steps ? half : -flat + 2 * flat * (i - 1) / (steps - 2);

        Vertex At(int face, int i, int j)
        {
            var on = sides[face].Out * half + sides[face].Right * Line(i) + sides[face].Up * Line(j);
            var core = Vector3.Clamp(on, new(-flat), new(flat));
            var normal = Vector3.Normalize(on - core);
            return new(core + normal * round, normal, faces[face].At(Line(i) / size + 0.5f, 0.5f - Line(j) / size), uint.MaxValue);
        }
    }

    void Cap(Shape outline, float high, float edge, SKColor top, Func<Vector2, Vector2>? print, Vector2 pattern)
    {
        var inner = edge > 0 ? new PathsD(outline.Paths.Select(path => Wall.Inset(path, edge))) : outline.Paths;
        // At narrow places the outline may have crossed itself.
        if (Clipper.Triangulate(inner, 5, out var triangles, true) != TriangulateResult.success)
            Clipper.Triangulate(Clipper.Union(inner, [], FillRule.NonZero, 5), 5, out triangles, true);
        var paint = Vertex.Pack(top);
        foreach (var triangle in triangles)
        {
            var a = At(triangle[0]);
            var b = At(triangle[1]);
            var c = At(triangle[2]);
            if (Clipper.IsPositive(triangle))
                Triangle(c, b, a);
            else
                Triangle(a, b, c);
        }

        Vertex At(PointD p) => new(new((float)p.x, high, (float)p.y), Vector3.UnitY, print?.Invoke(new((float)p.x, (float)p.y)) ?? pattern, paint);
    }
}

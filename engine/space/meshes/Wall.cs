using Clipper2Lib;

namespace Engine;

/// The side of a slab along one outline: liner, core and liner of the cardboard, then the round edge.
sealed class Wall(MeshBuilder into, PathD path, float low, float high, float edge, SKColor top, SKColor side, SKColor? core, int rings)
{
    const float Liner = 0.022f;

    readonly Vector2[] _out = Normals(path);

    public void Build()
    {
        var upper = high - edge;
        if (core is { } cut && upper - low > 0.03f)
        {
            var liner = Math.Min(Liner, (upper - low) * 0.25f);
            Straight(low, low + liner, side);
            Straight(low + liner, upper - liner, cut);
            Straight(upper - liner, upper, side);
        }
        else
            Straight(low, upper, side);
        for (var i = 0; i < rings && edge > 0; i++)
            Bend(i * MathF.PI / 2 / rings, (i + 1) * MathF.PI / 2 / rings, core == null ? Calc.Blend(side, top, (i + 0.5f) / rings) : side);
    }

    /// In place of all that `Build` makes: a band from each point of a cross-section to the next.
    public void Sweep(IReadOnlyList<Vector2> profile)
    {
        foreach (var (from, to) in profile.Zip(profile.Skip(1)))
        {
            var tilt = MathF.Atan2((Inward(to) - Inward(from)) * edge, Height(to) - Height(from));
            Strip(Height(from), Inward(from), tilt, Height(to), Inward(to), tilt, core ?? side);
        }

        float Height(Vector2 point) => low + point.X * (high - low);
        static float Inward(Vector2 point) => 1 - Math.Clamp(point.Y, 0, 1);
    }

    public static PathD Inset(PathD path, float by)
    {
        var normals = Normals(path);
        return [.. path.Select((p, i) => new PointD(p.x - normals[i].X * by, p.y - normals[i].Y * by))];
    }

    void Straight(float from, float to, SKColor color) => Strip(from, 0, 0, to, 0, 0, color);

    void Bend(float from, float to, SKColor color) =>
        Strip(high - edge + edge * MathF.Sin(from), 1 - MathF.Cos(from), from, high - edge + edge * MathF.Sin(to), 1 - MathF.Cos(to), to, color);

    void Strip(float y1, float inset1, float tilt1, float y2, float inset2, float tilt2, SKColor color)
    {
        var paint = Vertex.Pack(color);
        for (var i = 0; i < path.Count; i++)
        {
            var next = (i + 1) % path.Count;
            into.Quad(At(i, inset1, y1, tilt1, paint), At(i, inset2, y2, tilt2, paint), At(next, inset2, y2, tilt2, paint), At(next, inset1, y1, tilt1, paint));
        }
    }

    Vertex At(int i, float inset, float y, float tilt, uint paint)
    {
        var (sin, cos) = MathF.SinCos(tilt);
        var place = new Vector3((float)path[i].x - _out[i].X * inset * edge, y, (float)path[i].y - _out[i].Y * inset * edge);
        return new(place, new(_out[i].X * cos, sin, _out[i].Y * cos), Vertex.Plain, paint);
    }

    static Vector2[] Normals(PathD path)
    {
        var normals = new Vector2[path.Count];
        for (var i = 0; i < path.Count; i++)
        {
            var before = Way(path[(i + path.Count - 1) % path.Count], path[i]);
            var both = before + Way(path[i], path[(i + 1) % path.Count]);
            both = both.LengthSquared() < 1e-4f ? before : Vector2.Normalize(both);
            normals[i] = new(both.Y, -both.X);
        }
        return normals;
    }

    static Vector2 Way(PointD from, PointD to) => Vector2.Normalize(new((float)(to.x - from.x), (float)(to.y - from.y)));
}

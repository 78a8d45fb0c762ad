namespace Engine;

/// Collects triangles and makes a mesh of them. Seen from outside, the cross product of a triangle's first two sides points outward.
public sealed partial class MeshBuilder
{
    readonly List<Vertex> _corners = [];
    readonly List<Footprint> _feet = [];

    /// What is seen of it from above: it darkens what lies beside it.
    internal IReadOnlyList<Footprint> Feet => _feet;
    internal IReadOnlyList<Vertex> Corners => _corners;

    public MeshBuilder Triangle(Vertex a, Vertex b, Vertex c)
    {
        _corners.Add(a);
        _corners.Add(b);
        _corners.Add(c);
        return this;
    }

    public MeshBuilder Quad(Vertex a, Vertex b, Vertex c, Vertex d) => Triangle(a, b, c).Triangle(a, c, d);

    /// Takes in another body, moved. What follows the viewer turns round the place to which it is put.
    public MeshBuilder Add(MeshBuilder other, Matrix4x4 to, Follow follow = Follow.None)
    {
        var pivot = follow == Follow.None ? default : new Vector4(to.Translation, (float)follow);
        var mirrored = to.GetDeterminant() < 0;
        _corners.EnsureCapacity(_corners.Count + other._corners.Count);
        for (var i = 0; i < other._corners.Count; i++)
        {
            var corner = other._corners[mirrored ? i / 3 * 3 + 2 - i % 3 : i];
            corner.Place = Vector3.Transform(corner.Place, to);
            corner.Normal = Vector3.Normalize(Vector3.TransformNormal(corner.Normal, to));
            if (pivot != default || corner.Pivot == default)
                corner.Pivot = pivot;
            else
                corner.Pivot = new(Vector3.Transform(corner.Pivot.AsVector3(), to), corner.Pivot.W);
            _corners.Add(corner);
        }
        _feet.AddRange(other._feet.Select(foot => foot.Moved(to)));
        return this;
    }

    public MeshBuilder Add(MeshBuilder other, Vector3 at, float yaw = 0, Follow follow = Follow.None) =>
        Add(other, Matrix4x4.CreateRotationY(yaw) * Matrix4x4.CreateTranslation(at), follow);

    /// Something stands here, in this mesh or not, and darkens what lies beside it.
    public void Foot(Shape outline, float top) => _feet.Add(new(outline, top));

    /// How far up an upright body is at least this wide; 0 if it is nowhere.
    public float TopWiderThan(float width)
    {
        const int Levels = 40;
        var top = _corners.Count == 0 ? 0 : _corners.Max(corner => corner.Place.Y);
        for (var level = Levels; level > 0; level--)
            if (WidthAt(top * (level - 0.5f) / Levels) >= width)
                return top * level / Levels;
        return 0;
    }

    public Mesh Build() => new(_corners);

    /// Several meshes, so that what lies outside the picture need not be drawn: one for each square of the ground, and one for what is larger than a square.
    public IReadOnlyList<Mesh> BuildSquares(float size)
    {
        var squares = new Dictionary<(int, int), List<Vertex>>();
        for (var i = 0; i < _corners.Count; i += 3)
        {
            var a = _corners[i];
            var b = _corners[i + 1];
            var c = _corners[i + 2];
            // What turns to the viewer stays together.
            var place = a.Pivot == default ? a.Place : a.Pivot.AsVector3();
            var large = Vector3.Distance(a.Place, b.Place) > size || Vector3.Distance(a.Place, c.Place) > size;
            var key = large ? (int.MaxValue, 0) : ((int)MathF.Floor(place.X / size), (int)MathF.Floor(place.Z / size));
            if (!squares.TryGetValue(key, out var corners))
                squares[key] = corners = [];
            corners.Add(a);
            corners.Add(b);
            corners.Add(c);
        }
        return [.. squares.Values.AsParallel().Select(corners => new Mesh(corners))];
    }

    float WidthAt(float y)
    {
        var left = float.MaxValue;
        var right = float.MinValue;
        for (var i = 0; i < _corners.Count; i++)
        {
            var from = _corners[i].Place;
            var to = _corners[i / 3 * 3 + (i + 1) % 3].Place;
            if (from.Y < y == to.Y < y)
                continue;
            var x = float.Lerp(from.X, to.X, (y - from.Y) / (to.Y - from.Y));
            left = Math.Min(left, x);
            right = Math.Max(right, x);
        }
        return right - left;
    }
}

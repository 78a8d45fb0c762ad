namespace Engine;

/// A body made of triangles, ready for the graphics card. Many models may show the same one.
public sealed class Mesh : IDisposable
{
    readonly List<MeshPart> _parts = [];
    Action<Mesh>? _make;
    Vector3 _min = new(float.MaxValue), _max = new(float.MinValue);
    bool _lives;

    public Mesh(Func<MeshBuilder> body) : this(mesh => mesh.Fill(body().Corners))
    {
    }

    internal Mesh(IReadOnlyList<Vertex> corners) => Fill(corners);

    /// Makes it at once where it will be drawn soon, and otherwise when somebody asks.
    Mesh(Action<Mesh> make)
    {
        _make = make;
        if (Display.IsOpen)
            Make();
    }

    public Vector3 Min => Make()._min;
    public Vector3 Max => Make()._max;
    public int Triangles => Parts.Sum(part => part.Corners / 3);

    /// Something in it moves by itself.
    internal bool Lives => Make()._lives;
    internal List<MeshPart> Parts => Make()._parts;

    /// A copy with every corner moved, of a mesh that is never drawn itself. Quick enough for each frame.
    public Mesh Bent(Func<Vector3, Vector3> move) => new(bent => bent.Bend(this, move));

    public void Dispose()
    {
        foreach (var part in _parts)
            part.Dispose();
        _parts.Clear();
        _make = null;
    }

    internal Mesh Make()
    {
        var make = _make;
        _make = null;
        make?.Invoke(this);
        return this;
    }

    void Bend(Mesh flat, Func<Vector3, Vector3> move)
    {
        _parts.AddRange(flat.Parts.Select(part => part.Moved(Move)));
        _lives = flat._lives;

        Vector3 Move(Vector3 corner)
        {
            var place = move(corner);
            _min = Vector3.Min(_min, place);
            _max = Vector3.Max(_max, place);
            return place;
        }
    }

    void Fill(IReadOnlyList<Vertex> corners)
    {
        var known = new Dictionary<Vertex, ushort>();
        var list = new List<Vertex>();
        var order = new List<ushort>(corners.Count);
        for (var i = 0; i < corners.Count; i++)
        {
            // Corners are counted in 16 bits.
            if (i % 3 == 0 && list.Count > ushort.MaxValue - 3)
                Finish();
            var corner = corners[i];
            if (!known.TryGetValue(corner, out var at))
            {
                known[corner] = at = (ushort)list.Count;
                list.Add(corner);
                _min = Vector3.Min(_min, corner.Place);
                _max = Vector3.Max(_max, corner.Place);
                _lives |= corner.Pivot.W >= (float)Follow.Tree && corner.Pivot.W != (float)Follow.Prop || corner.Uv == Vertex.Water;
            }
            order.Add(at);
        }
        Finish();

        // What follows the viewer stands on top, and its prints must stay after the card in whose plane they lie.
        float Top(ushort[] triangle) => list[triangle[0]].Pivot != default ? float.MaxValue : triangle.Max(at => list[at].Place.Y);

        void Finish()
        {
            if (order.Count > 0)
                _parts.Add(new([.. list], [.. order, .. order.Chunk(3).OrderByDescending(Top).SelectMany(triangle => triangle)]));
            known.Clear();
            list.Clear();
            order.Clear();
        }
    }
}

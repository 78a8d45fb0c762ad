namespace Engine;

/// A body made of triangles, ready for the graphics card. Many models may show the same one.
public sealed class Mesh : IDisposable
{
    readonly List<MeshPart> _parts = [];

    internal Mesh(IReadOnlyList<Vertex> corners)
    {
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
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
                min = Vector3.Min(min, corner.Place);
                max = Vector3.Max(max, corner.Place);
                Lives |= corner.Pivot.W >= (float)Follow.Tree && corner.Pivot.W != (float)Follow.Prop || corner.Uv == Vertex.Water;
            }
            order.Add(at);
        }
        Finish();
        Min = min;
        Max = max;

        void Finish()
        {
            if (order.Count > 0)
                _parts.Add(new([.. list], [.. order]));
            known.Clear();
            list.Clear();
            order.Clear();
        }
    }

    Mesh(Mesh flat, Func<Vector3, Vector3> move)
    {
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        _parts.AddRange(flat._parts.Select(part => part.Moved(Move)));
        Lives = flat.Lives;
        Min = min;
        Max = max;

        Vector3 Move(Vector3 corner)
        {
            var place = move(corner);
            min = Vector3.Min(min, place);
            max = Vector3.Max(max, place);
            return place;
        }
    }

    public Vector3 Min { get; }
    public Vector3 Max { get; }
    public int Triangles => _parts.Sum(part => part.Corners / 3);

    /// Something in it moves by itself.
    internal bool Lives { get; }
    internal List<MeshPart> Parts => _parts;

    /// A copy with every corner moved, of a mesh that is never drawn itself. Quick enough for each frame.
    public Mesh Bent(Func<Vector3, Vector3> move) => new(this, move);

    public void Dispose()
    {
        foreach (var part in _parts)
            part.Dispose();
        _parts.Clear();
    }
}

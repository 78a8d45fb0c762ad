using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// As much of a mesh as one call can draw. The order holds its triangles twice: as they were built, then the highest first.
sealed unsafe class MeshPart(Vertex[] vertices, ushort[] order) : IDisposable
{
    const int Float = 0x1406, Byte = 0x1401;

    Vertex[]? _vertices = vertices;
    ushort[]? _order = order;
    uint _array, _buffer, _elements;

    public int Corners { get; } = order.Length / 2;

    /// A copy with every corner moved, of a part that was never drawn itself.
    public MeshPart Moved(Func<Vector3, Vector3> move) => new(Array.ConvertAll(_vertices!, corner => corner with { Place = move(corner.Place) }), _order!);

    /// Seen from above, what is highest covers the rest: drawn first, it spares the pixels below it. But where surfaces meet, another one may win.
    public void Draw(bool fromTop)
    {
        if (_vertices != null)
            Upload();
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArrayElements(fromTop ? Corners : 0, Corners, null);
    }

    public void Dispose()
    {
        if (_array != 0)
        {
            Rlgl.UnloadVertexArray(_array);
            Rlgl.UnloadVertexBuffer(_buffer);
            Rlgl.UnloadVertexBuffer(_elements);
        }
        _array = 0;
        _vertices = null;
        _order = null;
    }

    void Upload()
    {
        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        fixed (Vertex* data = _vertices)
            _buffer = Rlgl.LoadVertexBuffer(data, _vertices!.Length * sizeof(Vertex), false);
        Attribute(0, 3, Float, nameof(Vertex.Place));
        Attribute(1, 3, Float, nameof(Vertex.Normal));
        Attribute(2, 2, Float, nameof(Vertex.Uv));
        Attribute(3, 4, Byte, nameof(Vertex.Paint));
        Attribute(4, 4, Float, nameof(Vertex.Pivot));
        fixed (ushort* data = _order)
            _elements = Rlgl.LoadVertexBufferElement(data, _order!.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
        _vertices = null;
        _order = null;
    }

    static void Attribute(uint index, int numbers, int type, string field)
    {
        Rlgl.SetVertexAttribute(index, numbers, type, type == Byte, sizeof(Vertex), (int)Marshal.OffsetOf<Vertex>(field));
        Rlgl.EnableVertexAttribute(index);
    }
}

using System.Runtime.InteropServices;

namespace Engine;

/// A corner of a triangle as the graphics card reads it.
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 place, Vector3 normal, Vector2 uv, uint paint) : IEquatable<Vertex>
{
    /// What is not printed shows its colour only, or a pattern that stays sharp at any distance.
    public static readonly Vector2 Plain = new(-1), Water = new(-2), Cloth = new(-3);

    public Vector3 Place = place;
    public Vector3 Normal = normal;

    public Vector2 Uv = uv;

    /// Its alpha says how much of the colour light and shadow may change; the rest shines by itself.
    public uint Paint = paint;

    /// The point round which the shader turns the corner; its fourth number is the way of following.
    public Vector4 Pivot;

    /// Red comes first in memory.
    public static uint Pack(SKColor color) => (uint)(color.Red | color.Green << 8 | color.Blue << 16 | color.Alpha << 24);

    public readonly bool Equals(Vertex other) =>
        Place == other.Place && Normal == other.Normal && Uv == other.Uv && Paint == other.Paint && Pivot == other.Pivot;

    public override readonly bool Equals(object? other) => other is Vertex vertex && Equals(vertex);

    public override readonly int GetHashCode() => HashCode.Combine(Place, Normal, Uv, Paint, Pivot);
}

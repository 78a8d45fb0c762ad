namespace Engine;

/// The camera's four side planes, for culling.
readonly struct Frustum
{
    /// Cards lean and drift beyond the bounds of their mesh.
    const float Margin = 1.5f;

    readonly Vector4 _left, _right, _bottom, _top;

    /// `lens` brings points of the scene onto the picture.
    public Frustum(in Matrix4x4 lens)
    {
        var columns = Matrix4x4.Transpose(lens);
        var x = columns.X;
        var y = columns.Y;
        var w = columns.W;
        _left = Side(w + x);
        _right = Side(w - x);
        _bottom = Side(w + y);
        _top = Side(w - y);
    }

    public bool Meets(Mesh mesh, in Matrix4x4 world)
    {
        var center = new Vector4(Vector3.Transform((mesh.Min + mesh.Max) / 2, world), 1);
        // The diagonal as the node scales it. An uneven scale may leave just this one short, so the mean scale counts as well.
        var size = Vector3.TransformNormal(mesh.Max - mesh.Min, world).Length();
        var radius = Math.Max(size, Vector3.Distance(mesh.Min, mesh.Max) * MathF.Cbrt(MathF.Abs(world.GetDeterminant()))) / 2 + Margin;
        return Vector4.Dot(_left, center) > -radius && Vector4.Dot(_right, center) > -radius
            && Vector4.Dot(_bottom, center) > -radius && Vector4.Dot(_top, center) > -radius;
    }

    static Vector4 Side(Vector4 plane) => plane / plane.AsVector3().Length();
}

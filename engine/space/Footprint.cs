namespace Engine;

/// The outline of a body seen from above, and its height.
readonly record struct Footprint(Shape Outline, float Top)
{
    public Footprint Moved(Matrix4x4 to)
    {
        var top = Top;
        return new(Outline.Each(p => Vector3.Transform(new(p.X, top, p.Y), to) is var moved ? new Vector2(moved.X, moved.Z) : default), Vector3.Transform(new(0, top, 0), to).Y);
    }
}

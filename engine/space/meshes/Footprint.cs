namespace Engine;

/// The outline of a body seen from above, and its height.
readonly record struct Footprint(Shape Outline, float Top)
{
    public Footprint Moved(Matrix4x4 to)
    {
        var top = Top;
        Vector3 Place(Vector2 p) => Vector3.Transform(new(p.X, top, p.Y), to);
        return new(Outline.Each(p => new(Place(p).X, Place(p).Z)), Place(Vector2.Zero).Y);
    }
}

namespace Engine;

/// The box that a tap may hit, in the space of its node.
public sealed record HitShape(Vector3 Min, Vector3 Max)
{
    /// How far along the ray it is met, in lengths of the ray's way.
    internal float? Distance(Ray ray)
    {
        var near = 0f;
        var far = float.MaxValue;
        for (var axis = 0; axis < 3; axis++)
        {
            var from = ray.From[axis];
            var way = ray.Way[axis];
            if (way == 0 && (from < Min[axis] || from > Max[axis]))
                return null;
            if (way == 0)
                continue;
            var a = (Min[axis] - from) / way;
            var b = (Max[axis] - from) / way;
            near = Math.Max(near, Math.Min(a, b));
            far = Math.Min(far, Math.Max(a, b));
        }
        return near <= far ? near : null;
    }
}

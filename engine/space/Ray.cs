namespace Engine;

/// A line of sight into the scene.
public readonly record struct Ray(Vector3 From, Vector3 Way)
{
    /// Where it meets a level plane; nothing when the plane lies behind or runs alongside.
    public Vector3? OnPlane(float height)
    {
        var distance = (height - From.Y) / Way.Y;
        return float.IsFinite(distance) && distance >= 0 ? From + Way * distance : null;
    }
}

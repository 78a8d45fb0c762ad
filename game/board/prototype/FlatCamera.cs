namespace Wendlow;

/// The camera of the paper mock-up: it looks straight at the table, where a world unit is as large far away as near.
public sealed class FlatCamera : Node3D
{
    public bool Orthographic { get; set; } = true;

    /// Half the height of what it sees.
    public float OrthographicSize { get; set; } = Canvas.LeastHeight / Canvas.PerWorldUnit / 2;

    float Zoom => Canvas.Size.Y / 2 / OrthographicSize;

    public Vector3 ScreenToWorld(Vector2 screen) => (WorldPosition + new Vector3(Canvas.FromScreen(screen) / Zoom, 0)) with { Z = 0 };

    public Vector2 WorldToScreen(Vector3 point) => Canvas.ToScreen(new Vector2(point.X - WorldPosition.X, point.Y - WorldPosition.Y) * Zoom);

    /// The camera that is the parent of a handler of the pointer. Without a fitting one the handler is switched off.
    internal static FlatCamera? Of(Node handler)
    {
        if (handler.Parent is FlatCamera { Orthographic: true } camera)
            return camera;
        Log.Error($"{handler.GetType().Name} requires an orthographic camera.");
        handler.Active = false;
        return null;
    }
}

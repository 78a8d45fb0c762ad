namespace Vistrel;

/// Whoever shows a destination at the moment. Without a destination, the middle of the screen.
public sealed class HandleMoveTarget(MoveTargetHandle? handle = null) : IMoveTarget
{
    readonly MoveTargetHandle _handle = handle ?? new();

    public Vector3 Position => _handle.Position;
    public Quaternion Rotation => _handle.Rotation;
    public Vector3 Scale => _handle.Scale;
}

namespace Vistrel;

/// A place seen from another one.
public sealed class CombinedTarget(IMoveTarget from, IMoveTarget way) : IMoveTarget
{
    public Vector3 Position => from.Position + way.Position;
    public Quaternion Rotation => from.Rotation * way.Rotation;
    public Vector3 Scale => from.Scale * way.Scale;
}

namespace Vistrel;

/// A place, and a way from there. The way is added as it is, however the place is turned.
public sealed class CombinedTarget(IMoveTarget from, IMoveTarget way) : IMoveTarget
{
    public Vector3 Position => from.Position + way.Position;
    public Quaternion Rotation => from.Rotation * way.Rotation;
    public Vector3 Scale => from.Scale * way.Scale;
}

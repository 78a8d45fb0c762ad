namespace Vistrel;

/// A place within a node: it moves, turns and grows with it.
public readonly struct LocalToWorldTarget(IMoveTarget inputTarget, Node node) : IMoveTarget
{
    public Vector3 Position => node.WorldPosition + Vector3.Transform(inputTarget.Position * node.WorldScale, node.WorldRotation);
    public Quaternion Rotation => node.WorldRotation * inputTarget.Rotation;
    public Vector3 Scale => node.WorldScale * inputTarget.Scale;
}

namespace Vistrel;

public sealed class TransformTarget(Node node) : IMoveTarget
{
    public Vector3 Position => node.WorldPosition;
    public Quaternion Rotation => node.WorldRotation;
    public Vector3 Scale => node.WorldScale;
}

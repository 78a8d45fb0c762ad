namespace Vistrel;

public sealed class StaticTarget(Vector3 position = default, Quaternion? rotation = null, Vector3? scale = null) : IMoveTarget
{
    public Vector3 Position => position;
    public Quaternion Rotation { get; } = rotation ?? Quaternion.Identity;
    public Vector3 Scale { get; } = scale ?? Vector3.One;
}

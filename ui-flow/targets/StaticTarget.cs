namespace Vistrel;

/// A place that stays.
public sealed class StaticTarget(Vector3 position) : IMoveTarget
{
    public Vector3 Position => position;
}

/*
 * Moves something in the scene along all three axes, in its parent.
 */
namespace Vistrel;

public sealed class Set3DLocalPositionStateSwitcher(Node3D target, params IReadOnlyList<Vector3> values)
    : AnimatedStateSwitcher<Vector3>(() => target.Position, value => target.Position = value, Vector3.Lerp, values);

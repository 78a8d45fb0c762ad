namespace Vistrel;

/// Moves something in the scene across and upwards, in the plane of its parent.
public sealed class Set2DLocalPositionStateSwitcher(Node3D target, params IReadOnlyList<Vector2> values)
    : AnimatedStateSwitcher<Vector2>(() => target.Position.AsVector2(), value => target.Position = new(value, 0), Vector2.Lerp, values);

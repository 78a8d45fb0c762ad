namespace Vistrel;

/// Grows and shrinks a node.
public sealed class SetScaleStateSwitcher(Node2D target, params IReadOnlyList<Vector2> values)
    : AnimatedStateSwitcher<Vector2>(() => target.Scale, value => target.Scale = value, Vector2.Lerp, values);

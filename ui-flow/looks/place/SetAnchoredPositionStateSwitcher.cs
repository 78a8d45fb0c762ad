/*
 * Slides a node in a straight line between the states' offsets.
 */
namespace Vistrel;

public sealed class SetAnchoredPositionStateSwitcher(Node2D target, params IReadOnlyList<Vector2> values)
    : AnimatedStateSwitcher<Vector2>(() => target.Offset, value => target.Offset = value, Vector2.Lerp, values);

namespace Olvix;

/// Gives a node the height x, but at most y. For each of them 0 means the height of the reference.
public sealed class SetRectTransformHeightCappedByReferenceVec2(Node2D target, Node2D? reference, params IReadOnlyList<Vector2> values)
    : CappedHeightStateSwitcher<Vector2>(target, reference, values)
{
    protected override Vector2 DesiredAndCap(Vector2 value) => value;
}

namespace Olvix;

/// Gives a node another height, at most that of the reference. 0 means as high as the reference.
public sealed class SetRectTransformHeightCappedByReference(Node2D target, Node2D? reference, params IReadOnlyList<float> values)
    : CappedHeightStateSwitcher<float>(target, reference, values)
{
    protected override Vector2 DesiredAndCap(float value) => new(value, 0);
}

namespace Vistrel;

/// Moves the upper edge of a node that stretches in its parent; negative numbers move it down.
public sealed class SetRectOffsetMax(Node2D target, params IReadOnlyList<float> values) : StateSwitcherFeatureT<float>(values)
{
    protected override void SetState(float fromValue, float value) => target.Margins = target.Margins with { Top = -value };
}

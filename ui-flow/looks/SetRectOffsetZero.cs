namespace Vistrel;

/// Has a node fill its parent to the edges.
public sealed class SetRectOffsetZero(Node2D target, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    protected override void SetState(bool fromValue, bool value)
    {
        if (value)
            target.Margins = 0;
    }
}

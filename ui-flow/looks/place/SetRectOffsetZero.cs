namespace Vistrel;

/// Has a node that stretches in its parent reach the edges. `false` leaves it where it is.
public sealed class SetRectOffsetZero(Node2D target, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    protected override void SetState(bool fromValue, bool value)
    {
        if (!value)
            return;
        target.Margins = 0;
        target.Offset = Vector2.Zero;
    }
}

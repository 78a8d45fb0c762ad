namespace Olvix;

/// Grows and shrinks a node with an ease of its own, whatever curve the state has.
public sealed class DOTweenSetScale(Node2D target, params IReadOnlyList<Vector2> values) : StateSwitcherFeatureT<Vector2>(values)
{
    public Ease Ease { get; init; }

    protected override void SetState(Vector2 fromValue, Vector2 value) => target.Scale = value;

    protected override Tween? AnimateState(Vector2 fromValue, Vector2 value, float duration, Ease ease, Node runner) => target.ScaleTo(value, duration, Ease);
}

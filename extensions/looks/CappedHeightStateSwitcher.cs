namespace Olvix;

/// Base of the features that give a node another height, but no more than another node has.
public abstract class CappedHeightStateSwitcher<TValue>(Node2D target, Node2D? reference, IReadOnlyList<TValue> values) : StateSwitcherFeatureT<TValue>(values)
{
    public float GetReferenceHeight() => reference.IsAlive() ? HeightOf(reference) : float.PositiveInfinity;

    public float ComputeFinalHeight(float desired, float cap, float fallback) =>
        Math.Min(desired, cap) is var height && float.IsFinite(height) ? height : fallback;

    /// The height that a state wants, and its cap; 0 or less stands for the height of the reference.
    protected abstract Vector2 DesiredAndCap(TValue value);

    protected override void SetState(TValue fromValue, TValue value) => target.Height = FinalHeight(value);

    protected override Tween? AnimateState(TValue fromValue, TValue value, float duration, Ease ease, Node runner)
    {
        var final = FinalHeight(value);
        return float.IsNaN(final) ? null : new(runner, target.Area.Height, final, duration, height => target.Height = height, ease);
    }

    /// What was never laid out is as high as it wants to be.
    static float HeightOf(Node2D node) => node.Area.Height > 0.0001f ? node.Area.Height : node.Measure(Canvas.Width).Y;

    float FinalHeight(TValue value)
    {
        var wanted = DesiredAndCap(value);
        var limit = GetReferenceHeight();
        return ComputeFinalHeight(wanted.X > 0 ? wanted.X : limit, wanted.Y > 0 ? wanted.Y : limit, target.Height);
    }
}

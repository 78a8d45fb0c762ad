namespace Vistrel;

public sealed class SetRectTransformSizeDelta(Node2D target, params IReadOnlyList<Vector2> values)
    : AnimatedStateSwitcher<Vector2>(() => PresentSize(target), size => target.Size = size, Vector2.Lerp, values)
{
    /// A side of 0 keeps the length that it has.
    public bool KeepSizeOnZero { get; init; }

    protected override void SetState(Vector2 fromValue, Vector2 value) => base.SetState(fromValue, Wanted(value));

    protected override Tween? AnimateState(Vector2 fromValue, Vector2 value, float duration, Ease ease, Node runner) =>
        base.AnimateState(fromValue, Wanted(value), duration, ease, runner);

    /// A side without a length of its own is as long as the layout has made it.
    static Vector2 PresentSize(Node2D node) =>
        new(float.IsNaN(node.Width) ? node.Area.Width : node.Width, float.IsNaN(node.Height) ? node.Area.Height : node.Height);

    Vector2 Wanted(Vector2 size) => !KeepSizeOnZero ? size : new(size.X == 0 ? target.Size.X : size.X, size.Y == 0 ? target.Size.Y : size.Y);
}

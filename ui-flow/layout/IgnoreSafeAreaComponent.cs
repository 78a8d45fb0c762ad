namespace Vistrel;

/// Lets its parent, a background within a safe area, reach back out to the edges of the canvas.
public sealed class IgnoreSafeAreaComponent : Node
{
    SafeAreaComponent? _followed;

    // Shares of the safe area by which each edge stays inside; negative ones reach further out.
    public float TopOffset { get; init; } = -0.01f;
    public float BottomOffset { get; init; } = -0.01f;
    public float LeftOffset { get; init; }
    public float RightOffset { get; init; }

    public bool ChangeTopOffset { get; init; } = true;
    public bool ChangeBottomOffset { get; init; } = true;
    public bool ChangeLeftOffset { get; init; } = true;
    public bool ChangeRightOffset { get; init; } = true;

    public void Refresh()
    {
        if (Parent is not Node2D node || SafeAreaAbove() is not { Parent: Node2D { Anchor: var safe } } area)
            return;
        if (_followed == null)
            (_followed = area).OnSafeAreaResized += Refresh;
        var (min, max) = node.Anchor;
        node.Anchor = new(
            new(ChangeLeftOffset ? LeftOffset - safe.Min.X : min.X, ChangeBottomOffset ? BottomOffset - safe.Min.Y : min.Y),
            new(ChangeRightOffset ? 2 - safe.Max.X - RightOffset : max.X, ChangeTopOffset ? 2 - safe.Max.Y - TopOffset : max.Y));
    }

    protected override void Start() => Refresh();

    protected override void Destroyed() => _followed?.OnSafeAreaResized -= Refresh;

    SafeAreaComponent? SafeAreaAbove()
    {
        for (var above = Parent; above != null; above = above.Parent)
            if (above.Children.OfType<SafeAreaComponent>().FirstOrDefault(area => area.Alive) is { } found)
                return found;
        return null;
    }
}

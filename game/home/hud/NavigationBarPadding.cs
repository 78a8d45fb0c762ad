namespace Wendlow;

/// Makes `padding` as wide as the gap between two things of a bar, and as high as the first. `inverted` is for the bar's other half.
public sealed class NavigationBarPadding(Node2D padding, Node2D view1, Node2D view2, bool inverted = false) : Node
{
    protected override void LateUpdate()
    {
        var first = view1.Box;
        var second = view2.Box;
        var distance = inverted ? Math.Abs(second.Center.X) - Math.Abs(first.Center.X) : second.Center.X - first.Center.X;
        padding.Size = new(Math.Max(0, distance - view1.Area.Width), view1.Area.Height);
    }
}

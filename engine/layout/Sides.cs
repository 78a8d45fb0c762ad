namespace Engine;

/// A column. Where there is more room than on an upright canvas, some of it stands at the right of the rest.
public class Sides(float gap = 0, float leftShare = 0.4f, float mostLeft = float.PositiveInfinity) : Column(gap)
{
    const float Between = 40;

    readonly HashSet<Node> _right = [];

    /// Those of the `Children` that go to the right; a narrow column keeps the order of all. On either side one may grow, and takes what the others leave.
    public IEnumerable<Node> Right { init => _right.UnionWith(value); }

    protected override Vector2 MeasureContent(float maxWidth) => maxWidth > Canvas.Width
        ? new(maxWidth, Padding.Down + Math.Max(Lay(maxWidth, right: false), Lay(maxWidth, right: true)))
        : base.MeasureContent(maxWidth);

    protected override void ArrangeChildren()
    {
        if (Area.Width <= Canvas.Width)
        {
            base.ArrangeChildren();
            return;
        }
        foreach (var right in (ReadOnlySpan<bool>)[false, true])
        {
            var spare = Area.Height - Padding.Down - Lay(Area.Width, right);
            if (Grows(right))
                Lay(Area.Width, right, from: Padding.Top, growth: spare);
            else
                Lay(Area.Width, right, from: Padding.Top + Share(Justify) * spare);
        }
        foreach (var node in ChildSpan)
            if (node is Node2D { Active: true, Free: true } child)
                child.PlaceIn(new(Area.Width, Area.Height));
    }

    bool Grows(bool right)
    {
        foreach (var node in ChildSpan)
            if (node is Node2D { Active: true, Free: false, Grow: > 0 } && _right.Contains(node) == right)
                return true;
        return false;
    }

    /// The length of a side. Its parts take their places if it is said where they begin.
    float Lay(float width, bool right, float? from = null, float growth = 0)
    {
        var room = width - Padding.Across - Between;
        var leftBreadth = Math.Min(room * leftShare, mostLeft);
        var breadth = right ? room - leftBreadth : leftBreadth;
        var left = Padding.Left + (right ? leftBreadth + Between : 0);
        var length = 0f;
        foreach (var node in ChildSpan)
        {
            if (node is not Node2D { Active: true, Free: false } child || _right.Contains(child) != right)
                continue;
            var height = Math.Max(0, child.Measure(breadth).Y + (child.Grow > 0 ? growth : 0));
            length += length > 0 ? Gap : 0;
            if (from is { } top)
                child.Arrange(new(left, top + length), new(breadth, height));
            length += height;
        }
        return length;
    }
}

namespace Engine;

/// A column. Where there is more room than on an upright canvas, some of it stands at the right of the rest.
public class Sides(float gap = 0, float leftShare = 0.4f) : Column(gap)
{
    readonly HashSet<Node> _right = [];

    /// Children that go to the right. One that grows there fills its side.
    public IEnumerable<Node> Right { init => _right.UnionWith(value); }

    protected override Vector2 MeasureContent(float maxWidth) =>
        maxWidth > Canvas.Width ? new(maxWidth, Lay(maxWidth, arrange: false)) : base.MeasureContent(maxWidth);

    protected override void ArrangeChildren()
    {
        if (Area.Width > Canvas.Width)
            Lay(Area.Width, arrange: true);
        else
            base.ArrangeChildren();
    }

    /// The lower end of the higher side.
    float Lay(float width, bool arrange)
    {
        var room = width - Padding.Across - BetweenSides;
        Span<float> tops = [Padding.Top, Padding.Top];
        foreach (var node in ChildSpan)
        {
            if (node is not Node2D { Active: true } child)
                continue;
            if (child.Free)
            {
                if (arrange)
                    child.PlaceIn(new(Area.Width, Area.Height));
                continue;
            }
            var side = _right.Contains(child) ? 1 : 0;
            var breadth = room * (side == 0 ? leftShare : 1 - leftShare);
            var height = child.Measure(breadth).Y;
            if (arrange && child.Grow > 0)
                height = Math.Max(height, Area.Height - Padding.Bottom - tops[1]);
            if (arrange)
                child.Arrange(new(Padding.Left + (side == 0 ? 0 : room * leftShare + BetweenSides), tops[side]), new(breadth, height));
            tops[side] += height + Gap;
        }
        return Math.Max(tops[0], tops[1]) - Gap + Padding.Bottom;
    }

    float BetweenSides => Math.Max(Gap, 40);
}

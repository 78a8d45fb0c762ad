/*
 * Shows scrolling that starts by itself or drives another element. FoldedStrip moves a column of
 * buttons through a small window, ShrinkingHeader ties a header's height to a list, and the last
 * page fills a card with a viewport pool.
 */
namespace Gallery.Samples;

/// Lists that move by themselves, or move something else.
static class SelfScrollingSamples
{
    public static Node2D FoldedStrip()
    {
        Picture[] icons = [Icons.Gift, Icons.Streak, Icons.TravelPass, Icons.Team];
        var buttons = new Column(Gaps.L) { Padding = Gaps.M, Children = [.. icons.Select(icon => new ToolButton(icon, Hues.Event))] };
        // The window is one Sizes.Tool plus the column's padding on both sides, so it shows only
        // part of the column.
        var strip = new ScrollView { Anchor = Anchor.Center, Size = new(Sizes.Tool + 2 * Gaps.M), Content = buttons };
        return new OnShown(() => strip.StartAutoScroll(2, 0.35f)) { Children = [strip] };
    }

    public static Node2D ShrinkingHeader()
    {
        // Used both as the header's height and as the list's top margin, so the list begins just
        // where the header ends.
        const float Header = 500;
        var header = new Image(Picture.Shipped("chequered-flag")) { Anchor = Anchor.FillTop, Height = Header, Fit = Fit.Inside };
        // Evaluated lazily: the cards come into being when the list below spreads the query, and a
        // second pass would make new ones.
        var rows = Enumerable.Range(1, 25)
            .Select(place => new Card { Height = Sizes.Row, Children = [new Label { Text = $"Team {place}", Style = Fonts.Label }] });
        var list = new ScrollView { Margins = new(0, Header, 0, 0), Content = new Column(Gaps.S) { Padding = Gaps.L, Children = [.. rows] } };
        return new Node2D { Children = [header, list, new HeaderScroller { ScrollRect = list, RectToResize = header, RectToAdjustTop = list }] };
    }

    public static Node2D HundredRowsInAViewport() => new Card { Margins = Gaps.L, Children = [new TestViewportPool { Grow = 1 }] };
}

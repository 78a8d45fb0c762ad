/*
 * Checks layout helpers on a canvas of 2000 by 1000: safe areas, pivots, size fitters and, apart
 * from them, time spans put into words. Layout is worked out in the loop, so each layout test
 * changes nodes, steps one or more frames and only then reads areas, anchors or corners.
 */
namespace Tests.UiFlow;

public sealed class LayoutHelperTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Node2D _canvas = Scene.Current.Add(new Node2D { Anchor = Anchor.Center, Size = new(2000, 1000) });

    public void Dispose() => _loop.Dispose();

    // At 16:9 the canvas of 2000 by 1000 leaves 111.1 at each side.
    [Theory]
    [InlineData(100, 111.1f)]
    [InlineData(150, 150)]
    public void A_safe_area_keeps_clear_of_the_inset_or_the_ratio_and_follows_the_canvas(float inset, float bar)
    {
        // The wider of inset and ratio bar wins: an inset of 100 gives way to 111.1, while one of
        // 150 stays.
        var safe = new SafeAreaComponent { Insets = new(inset, 100, 0, 0), UseMaxRatio = true, MaxRatio = new(16, 9), HalfTopBarAlignment = true };
        var ground = new Node2D { Children = [new IgnoreSafeAreaComponent()] };
        var page = _canvas.Add(new Node2D { Children = [safe, ground] });
        _loop.Step();
        Assert.Equal(bar, _canvas.FindAll<Node2D>().Single(node => node.Name == "Left blackbar").Area.Width, 0.1f);
        // At the top the page leaves half the inset free, a twentieth of the height. The ground reaches over it and a hundredth further.
        Assert.Equal(1.06f, ground.Anchor.Max.Y, 3);
        // A square canvas is narrower than 16:9, so the ratio asks for no bars. The right side has
        // no inset either and reaches 1 again, while half the top inset still takes 50 of 1000.
        _canvas.Width = 1000;
        _loop.Step();
        _loop.Step();
        Assert.Equal((1, 0.95f), (page.Anchor.Max.X, page.Anchor.Max.Y));
    }

    [Fact]
    public void A_safe_area_on_the_canvas_takes_its_children_along()
    {
        var page = _canvas.Add(new Node2D());
        _canvas.Add(new SafeAreaComponent { Insets = 100 });
        _loop.Step();
        _loop.Step();
        // The component puts a node named "SafeArea" between canvas and page. Its inset of 100
        // holds on both sides, so 2000 - 200 = 1800 is left.
        Assert.Equal(("SafeArea", 1800), (page.Parent!.Name, MathF.Round(page.Area.Width)));
    }

    [Fact]
    public void Another_pivot_leaves_a_turned_node_where_it_is()
    {
        var card = _canvas.Add(new Node2D { Anchor = Anchor.Center, Size = new(200, 100), Angle = 30, Scale = new(2) });
        _loop.Step();
        var before = card.Corners();
        card.SetPivot(PivotPreset.TopRight);
        _loop.Step();
        Assert.Equal(Vector2.One, card.Pivot);
        // Moving the pivot of a turned and scaled node would shift it unless its offset made up
        // for that, so the four corners are compared one by one.
        Assert.All(before.Zip(card.Corners()), pair => Assert.True(Vector2.Distance(pair.First, pair.Second) < 0.01f));
        // 200 wide at scale 2 is 400 canvas units, which are 4 in world space.
        Assert.Equal(4, card.GetWorldSpaceWidth(), 3);
    }

    [Fact]
    public void Fitters_follow_the_size_of_another_node()
    {
        var other = _canvas.Add(new Node2D { Anchor = Anchor.Center, Size = new(250, 100) });
        var scaled = _canvas.Add(new ScaleFitterRectTransform { TargetRectTransform = other });
        var sized = _canvas.Add(new NestedContentSizeFitter { Anchor = Anchor.Center, ReferenceTransform = other, VerticalAllowance = 10 });
        sized.VerticalFit = NestedContentSizeFitter.FitMode.LimitedPreferredSize;
        _loop.Step();
        Assert.Equal(110, sized.Area.Height);
        // The limit cuts in here: the height becomes 210 and not 1000 + 10 = 1010.
        other.Height = 1000;
        _loop.Step();
        Assert.Equal((210, new Vector2(0.5f)), (sized.Area.Height, scaled.Scale));
    }

    /// <summary>
    /// The words stop at the first unit that is zero, so 2 days and 5 minutes give "2 days"
    /// although four values are allowed. Rounding carries upwards: 2 hours, 59 minutes and 40
    /// seconds with two values become 2 hours and 60 minutes, which is "3 hours".
    /// </summary>
    [Theory]
    [InlineData("2.03:04:05", 4, "2 days,3 hours,4 minutes,5 seconds")]
    [InlineData("2.00:05:00", 4, "2 days")]
    [InlineData("00:00:00", 4, "0 second")]
    // Whether there is an "s" depends on the number before it was rounded, and on its sign.
    [InlineData("1.23:30:00", 1, "2 day")]
    [InlineData("02:59:40", 2, "3 hours")]
    [InlineData("00:59:40", 1, "1 hour")]
    [InlineData("-2.00:00:00", 4, "2 day")]
    public void A_span_in_words_rounds_up_what_it_leaves_out(string span, int most, string words) =>
        Assert.Equal(words, TimeSpan.Parse(span).ToReadableString(allowPluralText: true, maxValuesToShow: most));
}

/*
 * Checks scroll helpers, a grid that sizes its cells, and paged views, by laying them out in a
 * scene and letting game time pass. A simulated player shares the loop with the scene, so its
 * waits also drive the scrolling. The scroll helpers take a second node as caller, and a scroll
 * lasts only as long as that node stays active.
 */
namespace Tests.UiFlow.Lists;

public sealed class ScrollingTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;

    public ScrollingTests() => _player = new(_loop);

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Twenty rows of 100 in a window of 500. The middle of row 10 is at 1050, so the window starts
    /// at 1050 - 250 = 800; an offset of -250 moves it on to 1050. Rows beyond either end stop at 0
    /// or at 2000 - 500 = 1500.
    /// </summary>
    [Theory]
    [InlineData(10, 0, 800)]
    [InlineData(10, -250, 1050)]
    [InlineData(-3, 0, 0)]
    [InlineData(99, 0, 1500)]
    public void A_list_brings_a_row_to_its_middle(int row, float offset, float top)
    {
        var rows = new Column { Children = [.. Enumerable.Range(0, 20).Select(_ => new Node2D { Height = 100 })] };
        var list = Scene.Current.Add(new ScrollView { Anchor = Anchor.Center, Size = new(300, 500), Content = rows });
        var there = false;
        list.ScrollVerticalTo(list, row, offset, 0.2f, () => there = true);
        // Longer than the scroll of 0.2 seconds, so the callback must have run.
        _player.Wait(0.3f);
        Assert.True(there);
        Assert.Equal(top, list.Window.Top, 1);
        list.ScrollVerticalNormalizedTo(list, 0.5f);
        _loop.Step();
        // Half of the 1500 that can be scrolled, reached within one frame.
        Assert.Equal(750, list.Window.Top);
    }

    [Fact]
    public void A_scroll_across_leaves_the_height_alone_and_ends_with_its_caller()
    {
        var cells = new Row { Height = 1000, Children = [.. Enumerable.Range(0, 10).Select(_ => new Node2D { Width = 100 })] };
        var list = Scene.Current.Add(new ScrollView { Anchor = Anchor.Center, Size = new(200), Horizontal = true, Content = cells });
        var caller = Scene.Current.Add(new Node());
        list.ScrollHorizontalTo(caller, itemId: 4);
        _player.Wait(0.1f);
        // Cell 4 runs from 400 to 500, and the window's left edge comes to its middle.
        Assert.Equal((450, 0), (list.Window.Left, list.Window.Top));
        list.ScrollHorizontalTo(caller, targetX: 800, duration: 1, () => Assert.Fail("It was cut off."));
        _player.Wait(0.5f);
        // Switching the caller off halfway stops the scroll near 625, between 450 and 800, and its
        // callback must not run. The range leaves room for a few frames.
        caller.Active = false;
        _player.Wait(1);
        Assert.InRange(list.Window.Left, 605, 645);
    }

    [Fact]
    public void Cells_fill_a_place_whatever_their_number()
    {
        var grid = Scene.Current.Add(new AdjustGridLayoutCellSize { Anchor = Anchor.Center, Size = new(320, 310), Gap = new(10), MaxCellSize = new(200) });
        // A single cell is held at the maximum of 200. Seven need three columns and three rows:
        // (320 - 2 × 10) / 3 = 100 wide and (310 - 2 × 10) / 3 = 96.67 high.
        foreach (var (count, size) in new[] { (1, new Vector2(200)), (7, new(100, 96.67f)) })
        {
            // The grid is kept between the two cases, so only the missing cells are added.
            while (grid.Children.Count < count)
                grid.Add(new Node2D());
            _loop.Step();
            var area = ((Node2D)grid.Children[^1]).Area;
            Assert.True(Vector2.Distance(size, new(area.Width, area.Height)) < 0.1f);
        }
    }

    [Fact]
    public void Pages_have_dots_that_lead_to_them_unless_there_is_only_one()
    {
        var carousel = Scene.Current.Add(new Carousel { Anchor = Anchor.Center, Size = new(600, 400), Pages = [new Node2D(), new Node2D(), new Node2D()] });
        _loop.Step();
        // The pages hold no buttons, so the visible ones are the dots, in the order of the pages.
        var dots = carousel.FindAll<Button>(hidden: false).ToArray();
        _player.Tap(dots[2]);
        _player.Wait(0.5f);
        Assert.Equal(2, carousel.Pager.Page);
        Assert.Equal([false, false, true], dots.Select(dot => dot.Selected));
        // With two pages hidden a single one is left, and the layout must drop the dots.
        carousel.Pages[0].Active = carousel.Pages[1].Active = false;
        carousel.Relayout(fromFirst: true);
        Assert.Empty(carousel.FindAll<Button>(hidden: false));
    }

    [Fact]
    public void Pages_that_all_fit_now_are_all_seen_wherever_they_were_turned_to_before()
    {
        // At 1200 only two pages of at least 500 fit side by side; at 1600 three do. Then a single
        // stop is left, and the place must return to 0 from the 1 chosen before.
        var pager = Scene.Current.Add(new Pager { Anchor = Anchor.Center, Size = new(1200, 400), Least = 500, Pages = [new(), new(), new()] });
        _loop.Step();
        pager.GoTo(1, 0);
        pager.Width = 1600;
        _loop.Step();
        Assert.Equal((1, 0), (pager.Stops, pager.Place));
    }
}

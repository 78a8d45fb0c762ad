/*
 * Checks lists that page, shrink a header, close gaps, fold away or watch their children. The
 * constructor gives all tests the same list, 100 high, with three rows of 100 and gaps of 10, so
 * one row and its gap take 110. AddRows adds more rows where a test needs them, and NextPage turns
 * the scroll position into a page number.
 */
namespace Tests.Extensions;

/// Lists and strips that move by themselves, or are folded away.
public sealed class StripTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly Column _rows = new(10);
    readonly ScrollView _list;

    public StripTests()
    {
        _player = new(_loop);
        _list = Scene.Current.Add(new Node2D()).Add(new ScrollView { Anchor = Anchor.Center, Size = new(300, 100), Content = _rows });
        AddRows(3);
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_strip_pages_to_and_fro_until_it_is_touched()
    {
        _list.StartAutoScroll(2, 0.35f);
        _player.Wait(1);
        // The waiting second puts each look into the rest between two moves, not into a move. With
        // three pages the strip turns round at 2 and at 0.
        Assert.Equal([1, 2, 1, 0, 1], Enumerable.Range(0, 5).Select(_ => NextPage()));
        // Being switched off and on does not end the paging: it goes on from 1 to 2.
        _list.Active = false;
        _list.Active = true;
        _player.Wait(1);
        Assert.Equal(2, NextPage());
        _player.Tap(_list.Box.Center);
        // After a tap, switching off and on must not start it again, so page 2 stays.
        _list.Active = false;
        _list.Active = true;
        Assert.Equal([2, 2], [NextPage(), NextPage()]);
    }

    // `room`: what ten rows (1090) have beyond the list (700), 950 in which the header shrinks, and 2000 until the list has been scrolled so far.
    [Theory]
    [InlineData(1, false, 0)]
    [InlineData(10, true, 1090 - 700 + 950 + 2000)]
    [InlineData(30, true, 0)]
    public void A_header_shrinks_as_its_list_scrolls(int count, bool scrolls, float room)
    {
        // The constructor has already added three rows. For a count of 1 the number is -2 and
        // nothing is added; the three rows, 320 high, fit into 700.
        AddRows(count - 3);
        var header = _list.Parent!.Add(new Node2D { Anchor = Anchor.FillTop, Height = 400 });
        _list.Anchor = Anchor.Fill;
        _list.Margins = new(0, 400, 0, 820);
        var scroller = header.Add(new HeaderScroller { ScrollRect = _list, RectToResize = header, RectToAdjustTop = _list });
        _player.Wait(0.1f);
        Assert.Equal((scrolls, room), (_list.Enabled, _rows.Padding.Bottom));
        // Far enough for the header to reach its least height, 50. The list's top margin follows
        // it, so no gap opens between them.
        _list.ScrollTo(new Vector2(0, 900));
        _player.Wait(0.1f);
        Assert.Equal(scrolls ? (50, 50) : (400, 400), (header.Height, _list.Margins.Top));
        scroller.Reset();
        Assert.Equal((400, 400), (header.Height, _list.Margins.Top));
    }

    [Fact]
    public void Rows_slide_into_the_gap_of_one_that_leaves()
    {
        // One step lays the rows out; before it the position read below would not be the row's
        // place.
        _loop.Step();
        var last = (Node2D)_rows.Children[2];
        var before = last.Box.Y;
        _rows.DisableChildAndAnimate(_list, 1, 1);
        _player.Wait(0.5f);
        Assert.InRange(last.Box.Y - before, 50, 105);
        _player.Wait(0.6f);
        // One row and one gap, 100 + 10, upwards. The column has to be enabled again at the end,
        // or it would no longer arrange its rows.
        Assert.Equal((before + 110, true), (last.Box.Y, _rows.Enabled));
        _rows.SetChildIndexAndAnimate(_list, 2, 0, 1);
        // Hidden in the middle of the motion, the row must take its new index at once and keep no
        // shift.
        _list.Active = false;
        _player.Wait(0.1f);
        Assert.Equal((0, true, Vector2.Zero), (last.Index, _rows.Enabled, last.Shift));
    }

    [Fact]
    public void Rewards_for_a_folded_strip_fly_to_its_button_until_it_is_unfolded()
    {
        MoveTargetHandle early = new(), late = new();
        var fold = _list.Parent!.Add(new Node2D { Anchor = Anchor.TopLeft, Size = new(100) });
        var handler = _list.Add(new TemporaryMoveTargetHandler { SearchRoot = _rows, TemporaryParent = fold });
        var script = _rows.Children[0].Add(new MoveTargetScript(early));
        handler.MoveAllToTemporaryParent();
        // A second call must change nothing: the fold ends up with one child for each target, two
        // in all, and not with doubles.
        handler.MoveAllToTemporaryParent();
        // Added after the folding, yet its target has to lead to the fold as well.
        var button = _rows.Add(new Node2D { Children = [new MoveTargetScript(late)] });
        Assert.Equal((fold.WorldPosition, fold.WorldPosition, 2), (early.Position, late.Position, fold.Children.Count));
        // Its owner is gone before the restore, so the late handle ends without a target while the
        // early one gets its own script back.
        button.DestroyNow();
        handler.RestoreAll();
        Assert.Equal((script, null), (early.TargetScript, late.TargetScript));
        Assert.Empty(fold.Children);
    }

    [Fact]
    public void A_watcher_knows_whether_any_child_is_shown()
    {
        var changes = 0;
        var any = new BoolStateChanger();
        using var watcher = new ChildChangeWatcher(_rows, any) { OnTransformChildrenChangedAction = () => changes++ };
        Assert.True(any.CurrentState);
        foreach (var row in _rows.Children)
            row.Active = false;
        // Each row that is hidden counts as one change, and the state turns false with the last of
        // them.
        Assert.Equal((false, 3), (any.CurrentState, changes));
        AddRows(1);
        Assert.Equal((true, 4), (any.CurrentState, changes));
    }

    void AddRows(int count)
    {
        for (var i = 0; i < count; i++)
            _rows.Add(new Node2D { Height = 100 });
    }

    int NextPage()
    {
        // A little more than 2 + 0.35, the two times given to StartAutoScroll, so each call sees
        // one further page.
        _player.Wait(2.37f);
        return (int)MathF.Round(_list.Window.Top / 110);
    }
}

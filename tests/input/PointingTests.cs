/*
 * Sends pointer input to buttons, groups, lists and pagers on a running GameLoop and checks who
 * reacts. Show adds a test's nodes to the current scene and steps one frame. Input then goes in
 * either as raw events through _loop.Input, followed by explicit steps, or as gestures of _player,
 * after which the result is checked directly. Clicked handlers write names to _said, so its
 * content tells which buttons were clicked and in what order.
 */
namespace Tests.Input;

public sealed class PointingTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly List<string> _said = [];

    public PointingTests() => _player = new(_loop);

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// The button reaches 100 to each side of its offset and 50 up and down, so the default covers
    /// the middle of the canvas and two at -300 and 300 do not overlap.
    /// </summary>
    Button Button(string name, Vector2 at = default)
    {
        var button = new Button { Anchor = Anchor.Center, Offset = at, Size = new(200, 100) };
        button.Clicked += () => _said.Add(name);
        return button;
    }

    void Show(params Node2D[] nodes)
    {
        // Nodes added later lie above earlier ones, which the tests on covering rely on.
        foreach (var node in nodes)
            Scene.Current.Add(node);
        _loop.Step();
    }

    [Fact]
    public void A_click_shorter_than_a_frame_counts_and_ends_every_wait()
    {
        var button = Button("clicked");
        Show(button);
        var first = button.OnClickAsync();
        var second = button.OnClickAsync();
        _loop.Input.MoveTo(Canvas.ToScreen(default));
        _loop.Input.Press();
        _loop.Input.Release();
        // Press and release both arrive before this one frame. It shows only the press, and the
        // click follows with the next frame.
        _loop.Step();
        Assert.Equal(ButtonState.Pressed, button.State);
        Assert.True(Pointer.WentDown);
        _loop.Step();
        Assert.Equal(["clicked"], _said);
        Assert.True(first.IsCompleted && second.IsCompleted);
    }

    [Fact]
    public void A_click_counts_where_it_was_made_though_the_pointer_has_moved_on()
    {
        Show(Button("left", new(-300, 0)), Button("right", new(300, 0)));
        var (left, right) = (Canvas.ToScreen(new(-300, 0)), Canvas.ToScreen(new(300, 0)));
        _loop.Input.MoveTo(left);
        _loop.Input.Press();
        _loop.Input.Release();
        _loop.Input.MoveTo(right);
        // This press starts on the right button and ends on the left one, so it is a click for
        // neither.
        _loop.Input.Press();
        _loop.Input.MoveTo(left);
        _loop.Input.Release();
        _loop.Input.Leave();
        for (var i = 0; i < 4; i++)
            _loop.Step();
        Assert.Equal(["left"], _said);
    }

    [Fact]
    public void Nothing_stays_lit_when_the_pointer_leaves_the_window()
    {
        var button = Button("clicked");
        Show(button);
        _player.MoveTo(default);
        Assert.Equal(ButtonState.Highlighted, button.State);
        _loop.Input.Leave();
        _loop.Step();
        Assert.Equal(ButtonState.Normal, button.State);
        _player.MoveTo(default);
        Assert.Equal(ButtonState.Highlighted, button.State);
    }

    [Fact]
    public void Leaving_a_button_ends_the_press_and_coming_back_arms_it_again()
    {
        var button = Button("clicked");
        Show(button);
        _player.Press(default);
        _player.MoveTo(new(0, 300));
        Assert.Equal(ButtonState.Normal, button.State);
        _player.Release();
        Assert.Empty(_said);
        _player.Press(default);
        _player.MoveTo(new(0, 300));
        _player.MoveTo(default);
        _player.Release();
        Assert.Equal(["clicked"], _said);
    }

    [Fact]
    public void What_has_shrunk_to_nothing_is_not_touched()
    {
        var gone = Button("gone");
        // Added last, it would take the tap before the other button if it still had an area.
        gone.Scale = Vector2.Zero;
        Show(Button("clicked"), gone);
        _player.Tap(Vector2.Zero);
        Assert.Equal(["clicked"], _said);
    }

    [Fact]
    public void Nothing_under_a_popup_reacts_and_a_higher_layer_comes_first()
    {
        Show(Button("below"), new Node2D { Solid = true });
        _player.Tap(Vector2.Zero);
        Assert.Empty(_said);
        // The button sits under Layer 5 in a node added before the solid one, so the layer has to
        // outweigh the order of adding, also across parents.
        Show(new Node2D { Children = [new Node2D { Layer = 5, Children = [Button("above")] }] }, new Node2D { Solid = true });
        _player.Tap(Vector2.Zero);
        Assert.Equal(["above"], _said);
    }

    [Fact]
    public void A_group_that_is_not_interactive_takes_the_tap_and_does_nothing()
    {
        var group = new Node2D { Children = [Button("in group")], Interactive = false };
        Show(Button("below"), group);
        _player.Tap(Vector2.Zero);
        Assert.Empty(_said);
        // A group that is not interactive still blocks what lies below. Once it is not touchable,
        // the tap goes through.
        group.Touchable = false;
        _player.Tap(Vector2.Zero);
        Assert.Equal(["below"], _said);
    }

    [Fact]
    public void Dragging_a_list_clicks_no_row_and_it_flies_on_but_not_beyond_its_end()
    {
        var list = new ScrollView { Content = new Column { Children = [.. Enumerable.Range(0, 50).Select(i => Button($"row {i}"))] } };
        Show(list);
        // Position.Y is 1 at the top and 0 at the end, while Window.Top counts canvas units down
        // from the top.
        Assert.Equal(1, list.Position.Y);
        _player.Drag(new(0, -300), new(0, 300), 5);
        Assert.Empty(_said);
        var released = list.Window.Top;
        Assert.True(released > 400);
        _player.Wait(5);
        Assert.True(list.Window.Top > released + 100);
        // At the end: 50 rows of 100, less the height of the window.
        list.Position = new(0, 0);
        Assert.Equal(5000 - 1920, list.Window.Top);
        _player.Drag(new(0, -300), new(0, 300), 5);
        _player.Wait(2);
        Assert.Equal(5000 - 1920, list.Window.Top, 1f);
        // With the end in view the last row reaches from -960 up to -860, so -900 hits row 49.
        _player.Tap(new Vector2(0, -900));
        Assert.Equal(["row 49"], _said);
    }

    [Fact]
    public void A_sideways_drag_on_a_list_turns_the_page_around_it()
    {
        var turned = new List<string>();
        var pager = new Pager
        {
            Pages = [.. Enumerable.Range(0, 5).Select(_ => new ScrollView { Content = new Column { Children = [new Node2D { Height = 5000 }] } })],
        };
        pager.Changed += page => turned.Add($"changed {page}");
        pager.Settled += page => turned.Add($"settled {page}");
        Show(pager);
        // The pages scroll up and down themselves, so a sideways drag has to get past them to the
        // pager. Dragging left brings the next page.
        _player.Drag(new(300, 0), new(-300, 0));
        _player.Wait(0.5f);
        Assert.Equal(["changed 1", "settled 1"], turned);
        pager.GoTo(4);
        _player.Wait(0.5f);
        Assert.Equal("settled 4", turned[^1]);
        Assert.Equal(0, pager.Pages[4].Box.Center.X, 1f);
    }

    [Fact]
    public void Who_looks_at_the_next_page_and_pushes_it_back_stays()
    {
        var pager = new Pager { Pages = [new(), new(), new()] };
        Show(pager);
        pager.GoTo(1, 0);
        _player.Press(new(300, 0));
        for (var x = 300; x > -60; x -= 30)
            _player.MoveTo(new(x, 0));
        // The pointer went from 300 to -60 and now returns to 330, so it is released 30 to the
        // right of the press while moving right. Neither neighbour may win.
        for (var x = -60; x <= 330; x += 30)
            _player.MoveTo(new(x, 0));
        _player.Release();
        _player.Wait(0.5f);
        Assert.Equal(1, pager.Page);
    }
}

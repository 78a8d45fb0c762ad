/*
 * Opens a context menu at points of the window and checks where it lies, what a tap does and what
 * makes it close. Each test goes through Open, which builds two entries, shows the menu and waits
 * until it stands. After that the tests tap, press, scroll or resize, and wait again before they
 * look.
 */
namespace Tests.Extensions;

public sealed class ContextMenuTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    /// <summary>
    /// The margins move the parent's centre away from the window's, so a point taken in the
    /// parent's own space would miss.
    /// </summary>
    readonly ContextMenu _menu = Scene.Current.Add(new Node2D { Margins = new(200, 0, 0, 300) }).Add(new ContextMenu());

    public ContextMenuTests() => _player = new(_loop);

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// The corner is an index into Corners(). At (-300, -500), low on the left, corner 0 lies on
    /// the point and the menu grows up and to the right. An x of 0 counts as the right half: (0,
    /// 500) takes corner 2.
    /// </summary>
    [Theory]
    [InlineData(-300, -500, 0)]
    [InlineData(-300, 500, 1)]
    [InlineData(0, 500, 2)]
    [InlineData(300, -500, 3)]
    public void It_opens_towards_the_middle_with_a_corner_on_the_point(float x, float y, int corner)
    {
        Open(new(x, y));
        Assert.True(Vector2.Distance(new(x, y), _menu.ContentTransform.Corners()[corner]) < 1);
    }

    [Fact]
    public void A_tap_on_a_row_tells_its_entry_and_one_beside_the_menu_only_closes_it()
    {
        var beside = Scene.Current.Add(new PushButton("Decline") { Anchor = Anchor.Center, Offset = new(400, 400), Size = new(200, 100) });
        var pressed = false;
        beside.Clicked += () => pressed = true;
        Open(default);
        var choice = _menu.Buttons.OnItemClickedAsync(default);
        // "Promote" was not enabled, so its row is left out.
        Assert.False(_player.Sees("Promote"));
        _player.Tap("Kick");
        _loop.Run(async () => Assert.Equal(7, (await choice).GetItem().Id));
        Assert.Equal(Hues.Alert, _menu.FindAll<PushButton>().Last().Tone);
        // A choice alone does not close the menu.
        Assert.True(_menu.IsVisible);
        // The button lies under this point. The first tap is used up by closing the menu, and the
        // button hears the next one.
        _player.Tap(new Vector2(400, 400));
        _player.Wait(0.5f);
        Assert.False(_menu.Shown || pressed);
        _player.Tap(beside);
        Assert.True(pressed);
    }

    [Fact]
    public void Opened_for_another_row_while_it_closes_it_stays()
    {
        Open(default);
        // No time passes between the release and the next Open, so the closing is still under way
        // and must not finish on the reopened menu.
        _player.Press(new(400, 400));
        _player.Release();
        Open(new(400, 400));
        Assert.True(_menu is { Shown: true, IsVisible: true, ContentTransform.Alpha: 1 });
        Assert.True(_player.Sees("Kick"));
    }

    [Fact]
    public void It_does_not_stay_over_another_row_when_the_list_scrolls_or_the_window_is_reshaped()
    {
        Open(default);
        _loop.Input.Turn(-1);
        _player.Wait(0.5f);
        Assert.False(_menu.Shown);
        Open(default);
        _loop.Resize(new(1422, 800));
        _player.Wait(0.5f);
        Assert.False(_menu.Shown);
    }

    void Open(Vector2 point)
    {
        ContextMenuItem[] items = [new() { Text = "Promote" }, new() { Id = 7, Text = "Kick", Color = ButtonTemplate.ButtonColor.Red, Enabled = true }];
        _menu.Init(items, Canvas.ToScreen(point));
        _menu.Show(default).Forget();
        _player.Wait(0.5f);
        Assert.True(_menu.Shown);
    }
}

/*
 * Checks toasts and tooltips: where the box lies, what closes it, how long it stays and what it
 * lists. Tests set a box up with Init or InitPosition and then call the helper Show, which starts
 * it and waits half a second for it to appear. Floating texts have no box and are tested through
 * their trigger. Positions are given in world units, where 1 stands for 100 on the canvas.
 */
namespace Tests.Extensions;

public sealed class ToastTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly Node2D _screen = Scene.Current.Add(new Node2D());

    public ToastTests() => _player = new(_loop);

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// The box is 300 wide and its arrow reaches 120 from the centre. For a point at 100 it stays
    /// in the middle; for 400 it moves to 400 - 120 = 280.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(100, 0)]
    [InlineData(400, 280)]
    [InlineData(-400, -280)]
    public void The_box_slides_only_as_far_as_its_arrow_needs(float point, float centre)
    {
        var toast = _screen.Add(new Toast());
        toast.ContentTransform.Width = 300;
        toast.InitPosition(300, new(point / 100, 2, 0), up: false);
        Show(toast);
        Assert.Equal(centre, toast.ContentTransform.Box.Center.X, 0.1f);
        Assert.InRange(toast.ContentTransform.Box.Y, 200, 230);
    }

    [Fact]
    public void A_long_tooltip_of_a_button_at_the_edge_wraps_and_stays_in_the_window()
    {
        var button = _screen.Add(new Node2D { Anchor = Anchor.Right, Size = new(120) });
        var toast = button.Add(new TooltipToast());
        // The position is read in the next line, so the button has to be laid out first.
        button.LayoutNow();
        toast.Init(string.Concat(Enumerable.Repeat("Far too long. ", 12)), button.WorldPosition, up: true);
        Show(toast);
        var box = toast.ContentTransform.Box;
        // The text of 168 characters would be wider than this; 950 is where the box stops growing
        // and wraps.
        Assert.Equal(950, box.Width, 0.1f);
        // The right edge keeps inside the window, and the box lies below the button, whose centre
        // is at height 0.
        Assert.True(box.Right < Canvas.Width / 2 && box.Top < 0);
        Assert.True(toast.Find<Label>() is { LineCount: > 1, Overflows: false });
    }

    [Fact]
    public void Only_a_tap_beside_the_box_closes_it()
    {
        var toast = _screen.Add(new TooltipToast());
        var tooltip = _screen.Add(new SimpleTooltip("Ticket") { Anchor = Anchor.Bottom });
        toast.Init("Hello", default, up: false);
        tooltip.Show();
        Show(toast);
        Assert.True(tooltip.ContentTransform.Shown);
        _player.Tap(toast.ContentTransform.Box.Center);
        _player.Wait(1);
        // The tap lay inside the toast, which stays, but beside the tooltip, which is gone.
        Assert.Equal((true, false), (toast.Shown, tooltip.ContentTransform.Shown));
        _player.Tap(new Vector2(400, 600));
        _player.Wait(1);
        Assert.False(toast.Shown);
    }

    [Fact]
    public void It_appears_with_its_screen_and_goes_when_the_window_gets_another_shape()
    {
        _screen.Active = false;
        var toast = _screen.Add(new TooltipToast());
        toast.Init("Hello", default, up: false);
        // Asked for while its screen is hidden, the toast must not be lost but appear once the
        // screen does.
        toast.Show(default).Forget();
        _screen.Active = true;
        _player.Wait(1);
        Assert.True(toast.Shown);
        _loop.Resize(new(1422, 800));
        _player.Wait(1);
        Assert.False(toast.Shown);
    }

    [Fact]
    public void The_back_key_closes_the_box_before_the_screen_hears_it()
    {
        var left = 0;
        FlowActions.CloseCurrentViewAction = () => left++;
        var screen = new FlowActions(default);
        // The screen listens before the toast is there, and still the toast has to get the key
        // first.
        screen.OnInvokeAsync().Forget();
        var toast = _screen.Add(new TooltipToast());
        toast.Init("Hello", default, up: false);
        Show(toast);
        _player.Strike(Key.Escape);
        _player.Wait(1);
        Assert.Equal((false, 0), (toast.Shown, left));
        // With the toast gone the same key reaches the screen, and at once.
        _player.Strike(Key.Escape);
        Assert.Equal(1, left);
    }

    [Fact]
    public void Each_showing_of_a_timed_tooltip_lasts_six_seconds()
    {
        var toast = _screen.Add(new TooltipToast());
        toast.Init("Hello", default, up: false, timed: true);
        Show(toast);
        _player.Wait(4);
        // Starts the six seconds anew, 4.5 after the first showing. At the next check 5.5 have
        // passed since then, although 10 since the first; one second later the time is over.
        Show(toast);
        _player.Wait(5);
        Assert.True(toast.Shown);
        _player.Wait(1);
        Assert.False(toast.Shown);
    }

    [Fact]
    public void Merged_rewards_are_added_up_without_touching_the_rewards_themselves()
    {
        Tallymar.CurrencyItem[] items = [new(5, "Cash"), new(2, "Dice"), new(3, "Cash")];
        var toast = _screen.Add(new Tallymar.EconomyItemToast(new Tallymar.ItemVisualsHandle()));
        toast.Init(items, default, up: false, "Reward", mergeRewards: true);
        Show(toast);
        // The two Cash items become 5 + 3 = 8, in the place of the first, and Dice stays 2.
        Assert.Equal(["Reward", "8", "2"], toast.FindAll<Label>(hidden: false).Select(label => label.Text));
        // The sum must not be written into the caller's own item.
        Assert.Equal(5, items[0].Amount);
    }

    [Fact]
    public void A_floating_text_needs_its_look_then_rises_and_is_gone()
    {
        var effect = new TooltipTriggerEffect(_screen) { Text = "Soon" };
        effect.Trigger();
        // Without a look the trigger does nothing, and it does not make up for it after Init.
        Assert.Empty(_screen.Children);
        ToolTipManager.Instance.Init(new());
        effect.Trigger();
        _player.Wait(0.8f);
        Assert.InRange(_screen.Find<Label>()!.Box.Center.Y, 80, 100);
        // 1.1 seconds after the trigger the label has left the screen's children too, so repeated
        // texts do not pile up.
        _player.Wait(0.3f);
        Assert.Empty(_screen.Children);

        // No step lies between the calls: the second "Full" finds the first still up and adds
        // nothing.
        foreach (var text in new[] { "Full", "Full", "Locked" })
            _screen.Explain(text);
        Assert.Equal(["Full", "Locked"], _screen.Children.Select(it => ((Label)it).Text));
    }

    void Show(Toast toast)
    {
        // The task is not awaited, since the wait below is what moves the loop on.
        toast.Show(default).Forget();
        _player.Wait(0.5f);
    }
}

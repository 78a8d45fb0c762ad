/*
 * Drives a guide of two pages with a simulated player and checks its timer, its buttons and what
 * it remembers. The constructor ties the view to the screen and lets the back key close it. Open
 * starts the guide and lets half a second pass, which counts towards the first page's time.
 */
namespace Tests.UiFlow;

public sealed class HowToPlayTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly FlowStack _stack = new(default);
    readonly HowToPlayView _view = new("How", new(Icons.Dice, "One"), new(Icons.Cash, "Two"));
    readonly HowToPlayViewController _screen = new();

    public HowToPlayTests()
    {
        _player = new(_loop);
        _screen.ViewLoader = ViewLoader.Template(() => _view);
        FlowActions.CloseCurrentViewAction = _screen.Close;
    }

    public void Dispose() => _loop.Dispose();

    /// A page stands for five seconds, and "back" leads to the one before it only in the first two.
    [Theory]
    [InlineData(1.5, "One")]
    [InlineData(2.5, "Two")]
    public void Back_turns_the_page_only_early_on(float seconds, string page)
    {
        Open();
        _player.Tap(_view.NextButton);
        _player.Wait(seconds);
        _player.Tap(_view.PreviousButton);
        // After an early "back", page one has stood for 4 of its 5 seconds. After a late one, page
        // two would have run out at 6.5 seconds in all, so seeing it shows that "back" started its
        // time again.
        _player.Wait(4);
        Assert.True(_player.Sees(page));
    }

    [Fact]
    public void Holding_stops_the_timer_and_is_no_click()
    {
        var showing = Open();
        _player.Press(_view.NextButton.Box.Center);
        // Longer than a page stands, so page one is still there only if holding stops the timer.
        _player.Wait(8);
        _player.Release();
        _player.Wait(1);
        Assert.True(_player.Sees("One"));
        _player.Wait(10);
        Assert.True(showing.IsCompletedSuccessfully);
    }

    [Fact]
    public void Left_by_the_back_key_it_begins_afresh_and_an_id_is_shown_once()
    {
        Open("Pass");
        _player.Strike(Key.Escape);
        _player.Wait(6);
        Assert.Equal(1, Preferences.Player.Int("OnboardingSeen_Pass"));
        Assert.True(Open("Pass").IsCompleted);
        Open();
        // With the half second in Open this makes 4.5, so page one is still due only if its timer
        // began anew.
        _player.Wait(4);
        Assert.True(_player.Sees("One"));
        // Opening again must not add a second set of page marks.
        Assert.Equal(2, _view.PageStepContainer.Children.Count);
    }

    [Fact]
    public void A_click_in_a_long_frame_is_no_hold()
    {
        Open();
        _player.MoveTo(_view.NextButton.Box.Center);
        _loop.Input.Press();
        // The press lasts a single frame of 0.3 seconds, and that length alone must not turn it
        // into a hold.
        _loop.Step(0.3f);
        _loop.Input.Release();
        _loop.Step(0.3f);
        _player.Wait(0.5f);
        Assert.True(_player.Sees("Two"));
    }

    Task Open(string? id = null)
    {
        var showing = _screen.TryShowHowToPlay(_stack, default, id);
        _player.Wait(0.5f);
        return showing;
    }
}

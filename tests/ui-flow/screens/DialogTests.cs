/*
 * Drives dialogs, notices, the splash and animated views through taps, keys and elapsed time, and
 * checks how the pushed tasks end. A test pushes a controller on the shared stack, lets time pass
 * while the view opens, finds the view in the scene and acts on it through the player. Answer
 * wraps that round trip for the yes-or-no dialog. The waits matter, because views open and close
 * over time and the assertions look at moments before, during and after those changes.
 */
namespace Tests.UiFlow;

public sealed class DialogTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly FlowStack _stack = new(Game.RunToken);

    public DialogTests()
    {
        _player = new(_loop);
        // The action is static, so each test points it at its own stack. It closes the current
        // controller only if that one is closable and otherwise does nothing.
        FlowActions.CloseCurrentViewAction = () => (_stack.CurrentViewController as IClosableViewController)?.Close();
    }

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData("accept", true)]
    [InlineData("cancel", false)]
    [InlineData("close", false)]
    [InlineData("back", false)]
    public void Only_agreeing_is_a_yes_also_when_the_dialog_opens_a_second_time(string way, bool expected)
    {
        var dialog = new ConfirmViewController();
        // As in the game, the safe answer stands on the button that accepts.
        dialog.Init("Leaving already?", "Quit the game?", "No", "Yes", showCloseButton: true);
        // The first round ends in a yes on purpose: if the dialog kept that answer, the second
        // round would return true for cancel, close and back as well.
        Assert.True(Answer(dialog, "accept"));
        Assert.Equal(expected, Answer(dialog, way));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_notice_is_closed_by_either_of_its_buttons(bool cross)
    {
        var notice = new InfoViewController();
        notice.Init("News", "Tokyo is open.", "Good");
        var open = _stack.Push(notice);
        _player.Wait(0.5f);
        var view = Scene.First<ConfirmView>()!;
        _player.Tap(cross ? view.CloseButton : view.AcceptButton);
        _loop.StepUntil(() => open.IsCompletedSuccessfully);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_game_goes_on_only_with_consent_and_asks_only_once(bool accepts)
    {
        List<Uri> opened = [];
        Desktop.Opener = opened.Add;
        var gate = new PrivacyPolicyController();
        var screen = new PrivacyPolicyViewController { ReadMoreLink = "https://example.org/privacy" };
        var asking = gate.PrivacyPolicyFlow(screen, _stack);
        _player.Wait(0.5f);
        var view = Scene.First<PrivacyPolicyView>()!;
        // Escape must not end the question: the buttons of the same view are tapped afterwards and
        // still have to work.
        _player.Strike(Key.Escape);
        _player.Tap(view.ReadMoreButton);
        Assert.Equal(screen.ReadMoreLink, Assert.Single(opened).AbsoluteUri);
        _player.Tap(accepts ? view.AcceptButton : view.CancelButton!);
        _loop.StepUntil(() => asking.IsCompleted);
        // With consent this is (true, false, false); a refusal gives (false, true, true), so it
        // cancels the flow and quits the app.
        Assert.Equal((accepts, !accepts, !accepts), (gate.HasGivenConsent(), asking.IsCanceled, App.IsQuitting));
        // After a refusal the left side is already true and no second flow starts. After consent
        // the second flow must be complete as soon as it is called, without asking.
        Assert.True(!accepts || gate.PrivacyPolicyFlow(screen, _stack).IsCompletedSuccessfully);
    }

    [Fact]
    public void An_error_is_left_by_its_button_only_and_covers_what_lies_below()
    {
        var below = new ConfirmViewController();
        var error = new ErrorViewController();
        below.Init("Leaving already?", "", "No", "Yes", showCloseButton: true);
        var question = _stack.Push(below);
        var open = _stack.Push(error);
        _player.Wait(1);
        _player.Strike(Key.Escape);
        // The tap goes to a position, not to a button, so it lands on whatever is in front there.
        // The lower question staying open shows that the error view caught it.
        _player.Tap(Scene.First<ConfirmView>()!.CloseButton.Box.Center);
        _player.Wait(1);
        Assert.False(open.IsCompleted || question.IsCompleted);
        _player.Tap(Scene.First<ErrorView>()!.RestartButton);
        _player.Wait(0.3f);
        Assert.True(open.IsCompleted);
        Assert.False(question.IsCompleted);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_view_that_is_hidden_and_shown_again_at_once_stays(bool waits)
    {
        var view = Scene.Current.Add(new AnimationView { WaitForAnimations = waits });
        // The clip takes alpha from 1 to 0 in 0.5 s, so Show below interrupts it at 0.2 s, partly
        // faded.
        view.HideClip = new Clip("Fade", 0.5f).Track(0, 0.5f, alpha => view.Alpha = alpha, 1, 0);
        var hidden = view.Hide(default);
        _player.Wait(0.2f);
        view.Show(default);
        Assert.True(hidden.IsCompleted);
        // Long enough for the 0.5 s clip to have run out, so a hide that was still going would
        // show in alpha or Shown.
        _player.Wait(2);
        Assert.True(view.Shown);
        Assert.Equal(1, view.Alpha);
        view.Hide(default);
        _player.Wait(0.6f);
        Assert.False(view.Active);
    }

    [Fact]
    public void A_view_whose_parent_is_hidden_does_not_come_back_with_it()
    {
        var parent = new Node2D { Active = false };
        var view = parent.Add(new AnimationView { HideClip = new Clip("Fade", 0.5f) });
        Scene.Current.Add(parent);
        // The hide is asked for while the parent is inactive. It has to count even so, or the view
        // would reappear with its parent.
        view.Hide(default);
        parent.Active = true;
        Assert.False(view.Shown);
    }

    [Fact]
    public void The_splash_shows_the_way_and_fades_when_its_work_is_done_and_somebody_closes_it()
    {
        var splash = new SplashViewController();
        var work = new TaskCompletionSource();
        splash.Init(() => work.Task);
        // Progress reported before the push does not last: the text starts at 0% once the view is
        // open.
        splash.UpdateLoading(1);
        var open = _stack.Push(splash);
        var view = Scene.First<SplashView>()!;
        var percent = view.LoadingPercentText;
        Assert.Equal("0%", percent.Text);
        // The percentage is cut, not rounded, so 45.6 reads 45%, and values above 1 stop at 100%.
        splash.UpdateLoading(0.456f);
        Assert.Equal("45%", percent.Text);
        splash.UpdateLoading(1.7f);
        Assert.Equal("100%", percent.Text);

        // Closing early is only remembered. The splash stays until its work is done, then leaves
        // the stack at once, while its push ends only after a fade of about one second.
        splash.Close();
        _player.Wait(2);
        Assert.True(splash.IsActive);
        work.SetResult();
        _player.Wait(0.5f);
        Assert.False(splash.IsActive);
        Assert.InRange(view.Alpha, 0.3f, 0.7f);
        Assert.False(open.IsCompleted);
        _player.Wait(0.6f);
        Assert.True(open.IsCompleted);
        Assert.False(view.Alive);
    }

    [Fact]
    public void A_tap_hastens_what_the_sign_belongs_to_and_nothing_else()
    {
        var view = Scene.Current.Add(new Node2D());
        // Ten game seconds: one passes at normal speed, and the other nine at speed 5 take 1.8,
        // which fits the limit of 2 below.
        var work = FastForward.Play(view, default, () => Game.Seconds(10));
        _player.Wait(1);
        Assert.Equal(1, Game.Speed);
        _player.Tap(Vector2.Zero);
        Assert.Equal(5, Game.Speed);
        _loop.StepUntil(() => work.IsCompleted, limit: 2);
        Assert.Equal(1, Game.Speed);
        _player.Wait(0.3f);
        Assert.Null(view.Find<FastForward>());
    }

    /// <summary>
    /// Opens the dialog, answers it in the given way and returns the result. The answer must still
    /// be pending right after the input and be there 0.3 s later; any way not named in the switch
    /// uses the close button.
    /// </summary>
    bool Answer(ConfirmViewController dialog, string way)
    {
        var answer = _stack.Push(dialog);
        _player.Wait(0.5f);
        var view = Scene.First<ConfirmView>()!;
        if (way == "back")
            _player.Strike(Key.Escape);
        else
            _player.Tap(way switch { "accept" => view.AcceptButton, "cancel" => view.CancelButton, _ => view.CloseButton });
        Assert.False(answer.IsCompleted);
        _player.Wait(0.3f);
        Assert.True(answer.IsCompleted);
        return answer.GetAwaiter().GetResult();
    }
}

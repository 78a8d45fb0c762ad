/*
 * Checks how a screen offers several actions at once and runs the one whose wait ends first. A
 * test adds pairs of a wait and a function, starts a pass with OnInvokeAsync, then presses buttons
 * or keys and steps the loop. The later tests add a flow path, whose current step can trigger an
 * action by itself or restrict the player to it. _done records in order which functions ran, and
 * _log what was reported as failed.
 */
namespace Tests.UiFlow;

public sealed class FlowActionsTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<LogLine> _log = [];
    readonly List<string> _done = [];
    /// <summary>
    /// Stands for the life of the screen; cancelling it closes the screen for the passes that hold
    /// its token.
    /// </summary>
    readonly CancellationTokenSource _screen = new();
    /// <summary>
    /// Field initialisers run from top to bottom, so the loop exists before Scene.Current is used.
    /// </summary>
    readonly Button _left = Scene.Current.Add(new Button()), _right = Scene.Current.Add(new Button());

    public FlowActionsTests() => _loop.Logged += _log.Add;

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Without permission the step from a link triggers nothing, and the pass goes on waiting for
    /// the player.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_link_sets_off_only_actions_that_allow_it(bool allowed)
    {
        var actions = new ForceableFlowActions(new FlowPath([new("Left")]) { FromDeepLink = true }, _screen.Token);
        actions.Add(new ForceableFlowAction("Left", _left.OnClickAsync, () => _done.Add("left"), allowed));
        Assert.Equal(allowed, actions.OnInvokeAsync().IsCompleted);
        Assert.Equal(allowed ? 1 : 0, _done.Count);
    }

    [Fact]
    public void A_tutorial_that_is_given_up_no_longer_holds_the_screen()
    {
        var stack = new FlowStack(_screen.Token);
        stack.SetFlowPath(new([new("Left", Interactive: true)]));
        var actions = new ForceableFlowActions(stack.FlowPath, _screen.Token);
        actions.Add("Left", _left.OnClickAsync, () => _done.Add("left"));
        var pass = actions.OnInvokeAsync();
        // Replacing the path releases the pass that waits for its interactive step; it completes
        // without running a function.
        stack.SetFlowPath(new());
        _loop.Step();
        Assert.True(pass.IsCompletedSuccessfully);
        Assert.Empty(_done);
    }

    [Fact]
    public void Of_two_clicks_in_one_frame_only_the_first_counts()
    {
        var pass = Offer(new FlowActions(_screen.Token));
        // Right is pressed first although Left was added first, so the order of the presses
        // decides.
        _right.Press();
        _left.Press();
        _loop.Step();
        Assert.True(pass.IsCompletedSuccessfully);
        Assert.Equal(["right"], _done);
    }

    [Fact]
    public void Nothing_runs_and_nothing_is_logged_when_the_screen_closes()
    {
        var pass = Offer(new FlowActions(_screen.Token));
        _screen.Cancel();
        _left.Press();
        _loop.Step();
        // A closed screen ends its pass normally, not as a cancelled task, so callers need not
        // catch anything.
        Assert.True(pass.IsCompletedSuccessfully);
        Assert.Empty(_done);
        Assert.Empty(_log);
    }

    [Fact]
    public void A_function_that_fails_ends_its_pass_only()
    {
        var actions = new FlowActions(_screen.Token);
        actions.Add("Break", _left.OnClickAsync, () => throw new NotSupportedException());
        var pass = actions.OnInvokeAsync();
        _left.Press();
        _loop.Step();
        // The exception goes to the log and not to whoever awaits the pass.
        Assert.True(pass.IsCompletedSuccessfully);
        Assert.IsType<NotSupportedException>(Assert.Single(_log).Exception);
    }

    [Fact]
    public void A_wait_that_fails_leaves_the_other_actions_alive()
    {
        var actions = new FlowActions(_screen.Token);
        actions.Add("Broken", _ => throw new NotSupportedException(), () => _done.Add("broken"));
        // This wait is over before anyone could act. Its function must not run, just as that of
        // the throwing wait, and the pass must stay open for the buttons.
        actions.Add("Over at once", _ => Task.CompletedTask, () => _done.Add("at once"));
        Offer(actions);
        _loop.Step();
        Assert.Single(_log);
        _left.Press();
        // There is no step in between: the press itself runs the function.
        Assert.Equal(["left"], _done);
    }

    [Fact]
    public void The_back_key_belongs_to_the_newest_screen_that_waits()
    {
        var player = new Player(_loop);
        // Escape does nothing before the test has added its handler to CloseCurrentViewAction,
        // even though a back action is waiting.
        Offer(WithBack("too early"));
        player.Strike(Key.Escape);
        Assert.Empty(_done);

        FlowActions.CloseCurrentViewAction += () => _done.Add("close");
        var below = Offer(new FlowActions(_screen.Token));
        Offer(WithBack("own way"));
        player.Strike(Key.Escape);
        // The newest pass takes the key and ends, so the older one stays open. It has no back
        // action of its own, which is why the second Escape reaches the general close handler.
        Assert.Equal(["own way"], _done);
        Assert.False(below.IsCompleted);
        player.Strike(Key.Escape);
        Assert.Equal(["own way", "close"], _done);
    }

    [Fact]
    public void A_step_of_a_path_runs_its_action_without_the_player()
    {
        var path = new FlowPath([new("SelectTab", Payload: "3")], async token =>
        {
            await Game.NextFrame(token);
            _done.Add("path done");
        });
        OfferTabs(path);
        _loop.Step();
        // The end of the path is awaited before the action runs, even when it takes a frame.
        Assert.Equal(["path done", "tab 3"], _done);
        Assert.False(path.HasActiveSteps);
    }

    [Fact]
    public void An_interactive_step_waits_for_exactly_what_it_means()
    {
        var path = new FlowPath([new("SelectTab", Interactive: true, Payload: "3")]);
        OfferTabs(path);
        // While an interactive step waits, neither another button nor the wrong tab counts.
        _left.Press();
        _tapped.SetResult(1);
        _loop.Step();
        Assert.Empty(_done);
        Assert.True(path.HasActiveSteps);

        // A completion source can be set once, so another tap needs a new one, put in place before
        // OfferTabs reads it.
        _tapped = new();
        OfferTabs(path);
        _tapped.SetResult(3);
        _loop.Step();
        Assert.Equal(["tab 3"], _done);
        Assert.False(path.HasActiveSteps);
    }

    /// <summary>
    /// Names are compared with regard to case. An unknown, empty or missing name leaves the buttons
    /// working and the step in place for a later screen.
    /// </summary>
    [Theory]
    [InlineData("selectTab")]
    [InlineData("")]
    [InlineData(null)]
    public void A_step_that_means_nothing_here_disturbs_nobody(string? name)
    {
        var path = new FlowPath([new(name)]);
        OfferTabs(path);
        _left.Press();
        Assert.Equal(["left"], _done);
        Assert.True(path.HasActiveSteps);
    }

    [Fact]
    public void When_the_end_of_a_path_fails_its_last_step_is_kept_and_its_action_does_not_run()
    {
        var path = new FlowPath([new("SelectTab", Payload: "3")], _ => throw new NotSupportedException());
        OfferTabs(path);
        _loop.Step();
        Assert.Empty(_done);
        Assert.Single(_log);
        // The step is still current, since it is used up only when the end of the path succeeds.
        Assert.Equal("SelectTab", path.CurrentStep.Name);
    }

    TaskCompletionSource<int> _tapped = new();

    /// <summary>
    /// Adds both buttons to the given actions and starts the pass; the task ends when the pass
    /// does.
    /// </summary>
    Task Offer(FlowActions actions)
    {
        actions.Add("Left", _left.OnClickAsync, () => _done.Add("left"));
        actions.Add("Right", _right.OnClickAsync, () => _done.Add("right"));
        return actions.OnInvokeAsync();
    }

    FlowActions WithBack(string what)
    {
        var actions = new FlowActions(_screen.Token);
        actions.OnBack(() => _done.Add(what));
        return actions;
    }

    void OfferTabs(FlowPath path)
    {
        var actions = new ForceableFlowActions(path, _screen.Token);
        // The wait is bound to the task that _tapped holds now. The last function turns the
        // payload into the tab the step means, so "3" matches a tap on 3.
        actions.Add(new ForceableFlowActionT<int>("SelectTab", _tapped.Task.WaitAsync, tab => _done.Add($"tab {tab}"), step => int.Parse(step.Payload!)));
        Offer(actions);
    }
}

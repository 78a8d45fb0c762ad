/*
 * Drives a FlowStack inside a GameLoop: screens are pushed, the loop is stepped, and the asserts
 * read which screen is current, which tokens are cancelled and what was logged. xUnit makes a new
 * instance of the class for each test case, so loop, log, root token and stack start fresh. The
 * nested Screen and Question run a delegate in place of real content, while Listener and Closer
 * react to the notices the stack sends when a screen opens or ends. PushThree gives several tests
 * their common start: three nested screens that wait until they are cancelled.
 */
namespace Tests.UiFlow;

public sealed class FlowStackTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<LogLine> _log = [];
    readonly List<string> _said = [];
    /// <summary>
    /// The outermost token of the stack: cancelling it ends the whole run, whereas CloseStack must
    /// leave it untouched.
    /// </summary>
    readonly CancellationTokenSource _root = new();
    readonly FlowStack _stack;

    public FlowStackTests()
    {
        _loop.Logged += _log.Add;
        _stack = new FlowStack(_root.Token);
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_screen_that_is_entered_twice_by_hand_loses_its_lowest_place_first()
    {
        var stack = new FlowStack(default);
        LogConsoleViewController twice = new(), between = new();
        foreach (var screen in new[] { twice, between, twice })
            stack.AddToStack(screen);

        // The places are twice, between, twice. Striking off the lowest leaves between, twice, so
        // the root changes while the current screen stays. The next call names a screen that was
        // not entered, and it must pass without an exception or a change.
        stack.RemoveFromStack(twice);
        stack.RemoveFromStack(new LogConsoleViewController());

        Assert.Same(between, stack.RootViewController);
        Assert.Same(twice, stack.CurrentViewController);
    }

    [Fact]
    public void Entering_and_striking_off_by_hand_leaves_what_runs_alone()
    {
        var tokens = PushThree();
        var extra = new LogConsoleViewController();
        _stack.AddToStack(extra);
        // B and C were pushed, so their tokens are cancelled. The screen entered by hand has no
        // run to cancel and keeps its place above A, which makes it the current one.
        _stack.GoHome();
        _loop.Step();
        Assert.Equal([false, true, true], tokens.Select(token => token.IsCancellationRequested));
        Assert.Same(extra, _stack.CurrentViewController);

        var later = Screen.ThatWaits("later");
        _stack.Push(later).Forget();
        _loop.Step();
        Assert.Same(later, _stack.CurrentViewController);

        // A loses its place in the stack here but goes on running. CloseStack must still cancel
        // its token, so what runs cannot be found from the list of places alone. The screen
        // entered by hand outlasts even this.
        _stack.RemoveFromStack(_stack.RootViewController!);
        _stack.CloseStack(restart: true);
        _loop.Step();
        Assert.True(tokens[0].IsCancellationRequested);
        Assert.Same(extra, _stack.CurrentViewController);
    }

    [Fact]
    public void Listeners_hear_of_a_screen_before_it_opens_and_after_it_has_ended()
    {
        // The failing listener comes first on purpose: the second one hears everything only if an
        // exception in one listener does not stop the round. Two openings and two endings make the
        // four logged exceptions.
        _stack.AddFlowListener(new Listener(_said, fails: true));
        _stack.AddFlowListener(new Listener(_said));
        _loop.Run(() => _stack.Push(new Screen("root", async _ =>
        {
            // By the time a screen's own Push runs it is already the current one, although its
            // opening was announced while the screen below still was.
            Assert.Equal("root", _stack.CurrentViewController?.ToString());
            await _stack.Push(new Screen("popup", _ => Task.CompletedTask));
        })));
        // The words after "over" come from CurrentViewController at the moment of the notice. For
        // the root that is null both times, which formats as nothing, hence the trailing space.
        Assert.Equal(["root opens over ", "popup opens over root", "popup ended over root", "root ended over "], _said);
        Assert.Equal(4, _log.Count(line => line.Exception is NotSupportedException));
    }

    [Fact]
    public void Going_home_ends_only_what_lies_above_the_root()
    {
        var tokens = PushThree();
        // The step passed along becomes the current step of a new flow path, to be taken up by the
        // root, which stays open. Going home is no restart, so ShouldRestart stays false.
        _stack.GoHome(new FlowPathStep("SelectTab", Payload: "1"));
        _loop.Step();
        Assert.Equal([false, true, true], tokens.Select(token => token.IsCancellationRequested));
        Assert.Equal("A", _stack.CurrentViewController?.ToString());
        Assert.Equal("SelectTab", _stack.FlowPath.CurrentStep.Name);
        Assert.False(_stack.ShouldRestart);
    }

    [Fact]
    public void Closing_the_stack_also_reaches_a_screen_whose_parent_has_ended()
    {
        var popup = Screen.ThatWaits("popup");
        _stack.Push(new Screen("root", token =>
        {
            // The middle screen pushes the popup without awaiting it and ends at once. The popup
            // then lies above a root that did not open it, so a close that only followed parents
            // to their children would miss it.
            _stack.Push(new Screen("opens another and ends", _ =>
            {
                _stack.Push(popup).Forget();
                return Task.CompletedTask;
            })).Forget();
            return Game.Until(() => false, token);
        })).Forget();
        _loop.Step();
        Assert.Same(popup, _stack.CurrentViewController);
        _stack.CloseStack(restart: true);
        _loop.Step();
        Assert.True(_stack.ShouldRestart);
        Assert.Null(_stack.CurrentViewController);
        Assert.False(_root.IsCancellationRequested);
    }

    [Fact]
    public void The_end_of_the_run_ends_every_screen()
    {
        var tokens = PushThree();
        _root.Cancel();
        // No loop step is needed before this check, because Cancel has passed the cancellation on
        // to the linked tokens by the time it returns.
        Assert.All(tokens, token => Assert.True(token.IsCancellationRequested));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_question_that_ends_with_the_run_is_no_error_whether_she_quits_or_begins_anew(bool anew)
    {
        var question = new Question(_ =>
        {
            if (anew)
                _stack.CloseStack(restart: true);
            else
                _root.Cancel();
            // Thrown after the run was ended, the cancellation reaches the caller as it is and no
            // error is logged. The same exception without an ended run counts as a failure, as the
            // next test shows.
            throw new OperationCanceledException();
        });
        Assert.ThrowsAny<OperationCanceledException>(() => _loop.Run(() => _stack.Push(question)));
        Assert.DoesNotContain(_log, line => line.Level == LogLevel.Error);
        Assert.Null(_stack.CurrentViewController);
    }

    [Theory]
    [InlineData(typeof(NotSupportedException))]
    [InlineData(typeof(OperationCanceledException))]
    public void A_screen_that_fails_or_is_cancelled_is_logged_and_leaves_the_stack(Type reason)
    {
        Exception Reason() => (Exception)Activator.CreateInstance(reason)!;
        // A plain screen owes its caller no value, so its failure is logged once and the awaiting
        // caller simply goes on. Run therefore must not throw here.
        _loop.Run(() => _stack.Push(new Screen("broken", _ => throw Reason())));
        Assert.IsType(reason, Assert.Single(_log, line => line.Level == LogLevel.Error).Exception);
        Assert.Null(_stack.CurrentViewController);

        // A question has no answer to give after a failure, so the caller gets an
        // InvalidOperationException instead, even where the reason was a cancellation. In both
        // cases the place in the stack is given back.
        var question = new Question(_ => throw Reason());
        var error = Assert.Throws<InvalidOperationException>(() => _loop.Run(() => _stack.Push(question)));
        Assert.Equal("Error in view controller: Question", error.Message);
        Assert.Null(_stack.CurrentViewController);
    }

    [Fact]
    public void Whoever_hears_of_its_end_still_reaches_a_plain_screen_but_no_longer_a_question()
    {
        _stack.AddFlowListener(new Closer());
        CancellationToken plain = default;
        var question = new Question(n => n);
        _loop.Run(async () =>
        {
            // The delegate keeps the token and completes in the same expression, so the token can
            // be examined after the screen has ended.
            await _stack.Push(new Screen("plain", token => Task.FromResult(plain = token)));
            await _stack.Push(question);
        });
        // Closer closes the stack while each ending is being announced. The plain screen's token
        // is still within reach then and gets cancelled; the question's token is already out of
        // reach.
        Assert.Equal((true, false), (plain.IsCancellationRequested, question.Token.IsCancellationRequested));
    }

    [Fact]
    public void A_question_gets_its_input_and_gives_its_answer()
    {
        var question = new Question(n => n * 2);
        // Push hands 21 to Init before it runs the question, which doubles it to 42.
        _loop.Run(async () => Assert.Equal(42, await _stack.Push(question, 21)));
    }

    [Fact]
    public void The_last_step_of_a_path_counts_only_when_its_ending_has_worked()
    {
        var works = false;
        var path = new FlowPath([new("First"), new("Last")], _ => works ? Task.CompletedTask : throw new NotSupportedException());
        _loop.Run(async () =>
        {
            await path.ConsumeStep(default);
            // The ending belongs to the last step. When it throws, the step stays current and can
            // be tried again; only the third call, with a working ending, uses up the path. Reset
            // then returns to the first step.
            await Assert.ThrowsAsync<NotSupportedException>(() => path.ConsumeStep(default));
            Assert.Equal("Last", path.CurrentStep.Name);
            works = true;
            await path.ConsumeStep(default);
        });
        Assert.False(path.HasActiveSteps);
        path.Reset();
        Assert.Equal("First", path.CurrentStep.Name);
    }

    [Fact]
    public void A_path_that_no_screen_takes_up_is_given_up_but_a_tutorial_is_not()
    {
        _stack.GoHome(new FlowPathStep("NoSuchTab"));
        var kept = 0;
        // Counts the calls until the path is gone: two leave it active and the third drops it, so
        // kept ends at 3. The limit of 10 stops the loop should the path never be dropped.
        for (; kept < 10 && _stack.FlowPath.HasActiveSteps; kept++)
            _stack.DropLostFlowPath();
        Assert.Equal(3, kept);

        _stack.SetFlowPath(new FlowPath([new("RollDice")], _ => Task.CompletedTask));
        for (var pass = 0; pass < 10; pass++)
            _stack.DropLostFlowPath();
        // A path set through SetFlowPath survives the ten passes above and is not replaced by
        // going home with another step.
        _stack.GoHome(new FlowPathStep("SelectTab"));
        Assert.Equal("RollDice", _stack.FlowPath.CurrentStep.Name);
    }

    [Fact]
    public void Whoever_waits_for_a_path_hears_of_the_next_one()
    {
        var waits = _stack.NextFlowPath(_root.Token);
        Assert.False(waits.IsCompleted);
        // The waiting task completes within this call, without a loop step, and GoHome also works
        // on a stack with no screens.
        _stack.GoHome(new FlowPathStep("SelectTab"));
        Assert.True(waits.IsCompletedSuccessfully);
    }

    /// <summary>
    /// Opens A, which opens B, which opens C, each taking one letter and passing on the rest until
    /// none is left. The tokens are therefore in order from the root up, and all of this happens
    /// before Open returns. A parent first awaits its child and then its own token, so A stays open
    /// when B and C are ended.
    /// </summary>
    List<CancellationToken> PushThree()
    {
        var tokens = new List<CancellationToken>();
        Task Open(string names) => names == "" ? Task.CompletedTask : _stack.Push(new Screen(names[..1], async token =>
        {
            tokens.Add(token);
            await Open(names[1..]);
            await Game.Until(() => false, token);
        }));
        Open("ABC").Forget();
        Assert.Equal("C", _stack.CurrentViewController?.ToString());
        return tokens;
    }

    sealed class Screen(string name, Func<CancellationToken, Task> push) : ViewController
    {
        public static Screen ThatWaits(string name) => new(name, token => Game.Until(() => false, token));
        public override Task Push(FlowStack stack, CancellationToken token) => push(token);
        public override string ToString() => name;
    }

    /// <summary>
    /// Answers at once, from the input given to Init or from 0 if there was none. An exception in
    /// the delegate leaves Push directly, not as a faulted task.
    /// </summary>
    sealed class Question(Func<int, int> answer) : ResultViewController<int>, IDependentViewController<int>
    {
        int _input;
        public CancellationToken Token { get; private set; }
        public void Init(int input) => _input = input;

        public override Task<int> Push(FlowStack stack, CancellationToken token)
        {
            Token = token;
            return Task.FromResult(answer(_input));
        }
    }

    sealed class Closer : IFlowStackListener
    {
        public void OnPush(FlowStack stack, IBaseViewController screen) { }
        public void OnClose(FlowStack stack, IBaseViewController screen) => stack.CloseStack(restart: false);
    }

    sealed class Listener(List<string> said, bool fails = false) : IFlowStackListener
    {
        public void OnPush(FlowStack stack, IBaseViewController screen) => Say($"{screen} opens over {stack.CurrentViewController}");
        public void OnClose(FlowStack stack, IBaseViewController screen) => Say($"{screen} ended over {stack.CurrentViewController}");

        /// <summary>
        /// The throw comes before anything is noted, so a failing listener adds nothing to the
        /// shared list.
        /// </summary>
        void Say(string what)
        {
            if (fails)
                throw new NotSupportedException();
            said.Add(what);
        }
    }
}

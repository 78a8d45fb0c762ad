using Wendlow.Content;

namespace Tests.UiFlow;

public sealed class FlowMainTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<string> _said = [];
    readonly List<FlowStackHandle> _stacks = [];
    /// <summary>
    /// By default the root screen stays until its token is cancelled.
    /// </summary>
    Func<FlowStack, CancellationToken, Task> _root = (_, token) => Game.Until(() => false, token);
    Func<Task> _services = () => Game.NextFrame();
    Func<Task> _save = () => Task.CompletedTask;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void After_a_restart_nothing_of_the_run_before_is_left()
    {
        var rootToken = Game.RunToken;
        _root = (stack, token) =>
        {
            // Notes the state that this run finds, and then leaves traces of its own in speed,
            // back key and singleton for the next run to stumble on.
            _said.Add($"speed {Game.Speed}, back key {(FlowActions.CloseCurrentViewAction == null ? "free" : "taken")}, {Counter.IsCreated}");
            rootToken = token;
            Game.Speed = 10;
            Game.WithSpeed(5);
            FlowActions.CloseCurrentViewAction += () => { };
            _ = Counter.Instance;
            return Game.Until(() => false, token);
        };
        Begin();
        var host = FlowMain.Instance;
        // Kept aside because the root of the second run overwrites rootToken.
        var first = rootToken;
        _stacks[0].FlowStack!.CloseStack(restart: true);
        Wait();
        Assert.True(first.IsCancellationRequested);
        Assert.False(host.Alive);
        Assert.Null(_stacks[0].FlowStack);
        Assert.NotNull(_stacks[1].FlowStack);
        // The clean-up falls between the two runs, and the second finds the same state as the
        // first.
        Assert.Equal(["speed 1, back key free, False", "cleaned up", "speed 1, back key free, False"], _said);
    }

    [Fact]
    public void Closing_the_window_takes_the_focus_and_plays_on_until_all_is_saved()
    {
        _save = async () =>
        {
            await Game.Seconds(0.5f);
            _said.Add("saved");
        };
        Begin();
        App.Quit();
        Assert.Equal(["focus False"], _said);
        // The loop must keep playing after Quit, because saving waits for half a second of game
        // time.
        _loop.StepUntil(() => App.Over);
        Assert.Equal(["focus False", "saved"], _said);
        _loop.Stop();
        // The services are cleaned up when the loop stops, after the saving.
        Assert.Equal(["focus False", "saved", "cleaned up"], _said);
    }

    /// <summary>
    /// Nobody calls Quit here: the end of the root task leads to the same loss of focus and the
    /// same saving.
    /// </summary>
    [Fact]
    public void A_root_screen_that_ends_ends_the_program_after_saving()
    {
        _save = async () =>
        {
            await Game.NextFrame();
            _said.Add("saved");
        };
        _root = (_, token) => Game.Seconds(0.1f, token);
        Begin();
        _loop.StepUntil(() => App.Over);
        Assert.Equal(["focus False", "saved"], _said);
    }

    /// <summary>
    /// A cancellation counts as a failure here because nothing asked the run to end. The cases
    /// differ in where it arises: in the services, in Push, while the view is shown, or in a screen
    /// that should name the next.
    /// </summary>
    [Theory]
    [InlineData("services")]
    [InlineData("root")]
    [InlineData("cancelled root")]
    [InlineData("cancelled while it appears")]
    [InlineData("cancelled root that leads on")]
    public void A_game_that_fails_says_so_begins_anew_and_gives_up_in_the_end(string fault)
    {
        if (fault == "services")
            _services = () => throw new NotSupportedException();
        _root = (_, _) => throw (fault == "root" ? new NotSupportedException() : new OperationCanceledException());
        Begin(() => Make(fault switch
        {
            "cancelled while it appears" => new Stumbling(),
            "cancelled root that leads on" => new Leading(null),
            _ => new Root(_root),
        }));
        var player = new Player(_loop);
        // Runs 1 and 2 offer another try; a further handle in _stacks shows that the next run was
        // made. The third failure in a row offers closing instead.
        for (var run = 1; run < 3; run++)
        {
            player.WaitFor("Something went wrong");
            player.Wait(0.5f);
            player.Tap("Try again");
            _loop.StepUntil(() => _stacks.Count > run);
        }
        player.Wait(0.5f);
        player.Tap("Close the game");
        _loop.StepUntil(() => App.Over);
        Assert.Equal(3, _stacks.Count);
    }

    /// <summary>
    /// The same exception as in the failures above, but thrown after Quit, so no error screen may
    /// appear.
    /// </summary>
    [Fact]
    public void A_start_that_is_halted_because_the_program_ends_has_not_failed()
    {
        _services = () =>
        {
            App.Quit();
            throw new OperationCanceledException();
        };
        Begin();
        Assert.Null(Scene.First<ErrorView>());
        _loop.StepUntil(() => App.Over);
    }

    [Fact]
    public void A_root_screen_may_lead_on_to_the_next()
    {
        var next = new Root((_, token) =>
        {
            _said.Add("second");
            return Game.Until(() => false, token);
        });
        // Built without Make, and so without a stack handle, which this start does not need.
        Begin(() => new FlowMain { DependencyInjector = new Services(this), StartViewController = new Leading(next) });
        Assert.Equal(["second"], _said);
    }

    [Fact]
    public void A_root_screen_that_answers_when_the_run_ends_is_not_followed()
    {
        var root = new Lingering();
        Begin(() => Make(root));
        _loop.Stop();
        // The screen answered with itself as the next one, but since the run is over it must not
        // be pushed again.
        Assert.Equal(1, root.Pushes);
    }

    [Fact]
    public void Services_that_were_never_built_are_not_asked_to_save()
    {
        _services = () => throw new NotSupportedException();
        _save = () =>
        {
            _said.Add("saved");
            return Task.CompletedTask;
        };
        Begin();
        var player = new Player(_loop);
        player.Wait(0.5f);
        player.Tap("Try again");
        // The failed start is followed by a whole restart, and even then the save must not be
        // called.
        _loop.StepUntil(() => _stacks.Count > 1);
        Assert.DoesNotContain("saved", _said);
    }

    /// <summary>
    /// The default factory reads _root whenever a run is made, so a restart picks up its current
    /// value.
    /// </summary>
    void Begin(Func<FlowMain>? make = null)
    {
        _loop.Restart(() => FlowMain.Play(make ?? (() => Make(new Root(_root)))));
        Wait();
    }

    void Wait()
    {
        for (var frame = 0; frame < 5; frame++)
            _loop.Step();
    }

    FlowMain Make(BaseViewController root)
    {
        Terms.Add("en", GameContent.Shipped.Texts);
        Terms.Use("en");
        _stacks.Add(new());
        return new()
        {
            DependencyInjector = new Services(this),
            StartViewController = root,
            FlowStackHandle = _stacks[^1],
        };
    }

    sealed class Services(FlowMainTests test) : BaseAsyncDependencyInjector
    {
        public override Task ResolveDependenciesAsync(CancellationToken cancelToken) => test._services();
        public override void OnApplicationFocus(bool focus) => test._said.Add($"focus {focus}");
        public override Task OnApplicationQuit() => test._save();
        public override void CleanUpDependencies() => test._said.Add("cleaned up");
    }

    sealed class Root(Func<FlowStack, CancellationToken, Task> push) : ViewController
    {
        public override Task Push(FlowStack stack, CancellationToken token) => push(stack, token);
    }

    sealed class Leading(BaseViewController? next) : ResultViewController<BaseViewController?>
    {
        /// <summary>
        /// Answers with the next screen at once; without one it throws as if cancelled.
        /// </summary>
        public override Task<BaseViewController?> Push(FlowStack stack, CancellationToken token) =>
            Task.FromResult<BaseViewController?>(next ?? throw new OperationCanceledException());
    }

    sealed class Lingering : ResultViewController<BaseViewController?>
    {
        public int Pushes { get; private set; }

        public override async Task<BaseViewController?> Push(FlowStack stack, CancellationToken token)
        {
            Pushes++;
            // Quiet lets the method go on after the token is cancelled, so that it still gives an
            // answer. The limit of three pushes keeps the test from going round endlessly if the
            // answer were followed.
            await Game.Until(() => false, token).Quiet();
            return Pushes < 3 ? this : null;
        }
    }

    /// <summary>
    /// Its view loads and InternalPush would succeed, so the failure comes from Show, before the
    /// screen is in use.
    /// </summary>
    sealed class Stumbling : ManagedViewController<View>
    {
        public Stumbling() => ViewLoader = ViewLoader.Template(() => new View());

        public override void InitView(View view) { }
        protected override Task Show(CancellationToken token) => throw new OperationCanceledException();
        public override Task InternalPush(FlowStack stack, View view, CancellationToken token) => Task.CompletedTask;
    }

    /// <summary>
    /// IsCreated tells whether an instance outlived the run that made it.
    /// </summary>
    sealed class Counter : MonoPersistentSingleton<Counter>;
}

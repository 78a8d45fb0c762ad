namespace Vistrel;

/// Plays the game from its services to its last screen, and begins anew when a screen asks for it or everything has failed.
/// It is also a node that is always there, for work that outlives the screens.
public sealed class FlowMain : Node
{
    const int MostFailures = 3;
    const float FailuresCountFor = 60;

    static readonly PerRun<FlowMain?> One = new(() => null);
    static readonly PerRun<bool> Running = new(() => false);
    static readonly PerLoop<List<double>> Failures = new(() => []);

    bool _servicesStand;

    public static FlowMain Instance => One.Value ?? throw new InvalidOperationException("The game has not begun.");

    public required BaseAsyncDependencyInjector DependencyInjector { get; init; }

    /// The first root screen. A root screen may answer with the one that follows it.
    public required BaseViewController StartViewController { get; init; }

    public FlowStackHandle FlowStackHandle { get; init; } = new();

    /// Off: the host is only there, and plays nothing.
    public bool RunAutomatically { get; init; } = true;

    /// Off: where the game would begin anew, the program ends.
    public bool RestartAfterFinish { get; init; } = true;

    /// What the player sees when the game has failed as a whole, before it begins anew.
    public ErrorViewController ErrorScreen { get; init; } = new();

    /// What she sees when beginning anew does not help.
    public InfoViewController GivingUpScreen { get; init; } = new() { ViewLoader = ViewLoader.Template(() => new ConfirmView { Layer = Layers.Errors }) };

    /// `make` gives the services and screens of one run, all of them new each time.
    public static async Task Play(Func<FlowMain> make)
    {
        FlowMain host;
        try
        {
            host = Scene.Kept.Add(make());
        }
        catch (Exception e)
        {
            Log.Error("The game cannot begin.", e);
            App.Quit();
            return;
        }
        if (!host.RunAutomatically || Running.Value)
            return;
        Running.Value = true;
        await host.RunFlow(Game.RunToken);
        if (host.RestartAfterFinish)
            GameLoop.Current.Restart(() => Play(make));
        else
            App.Quit();
    }

    protected override void Awake() => One.Value = this;

    /// Ends when the game shall begin anew, and otherwise with the program.
    async Task RunFlow(CancellationToken run)
    {
        try
        {
            var stack = FlowStackHandle.FlowStack = new FlowStack(run);
            await DependencyInjector.ResolveDependenciesAsync(run);
            _servicesStand = true;
            App.Focus += DependencyInjector.OnApplicationFocus;
            App.Pause += DependencyInjector.OnApplicationPaused;
            App.Quitting += DependencyInjector.OnApplicationQuit;
            stack.AddFlowListener(DependencyInjector);
            TakeLaunchAddress(stack);
            await PlayRootScreens(stack, run);
            if (stack.ShouldRestart)
                await Save();
            else
                await Quit(run);
        }
        catch (Exception) when (App.IsQuitting)
        {
            await Quit(run);
        }
        catch (Exception e) when (!run.IsCancellationRequested)
        {
            Log.Error("The game has failed.", e);
            await Recover(run);
        }
        finally
        {
            App.Focus -= DependencyInjector.OnApplicationFocus;
            App.Pause -= DependencyInjector.OnApplicationPaused;
            App.Quitting -= DependencyInjector.OnApplicationQuit;
            Guard.Call(DependencyInjector.CleanUpDependencies);
            FlowStackHandle.FlowStack = null;
        }
    }

    async Task PlayRootScreens(FlowStack stack, CancellationToken run)
    {
        try
        {
            await FollowChain(stack, run);
        }
        catch (Exception) when (stack.WasClosed || run.IsCancellationRequested)
        {
            // Somebody wanted it to end. Any other end by an error has left the player without a screen.
        }
    }

    async Task FollowChain(FlowStack stack, CancellationToken run)
    {
        for (var screen = StartViewController; screen != null && !run.IsCancellationRequested && !stack.ShouldRestart;)
            if (screen is IResultViewController<BaseViewController?> leadsOn)
                screen = await stack.Push(leadsOn);
            else if (await stack.TryPush((IViewController)screen))
                return;
            else
                throw new InvalidOperationException("The root screen has failed.");
    }

    /// A game that begins anew was not opened through its link again, so the address counts once.
    static void TakeLaunchAddress(FlowStack stack)
    {
        if (App.LaunchAddress is { Length: > 0 } address)
            stack.SetFlowPath(new FlowPath(address));
        App.LaunchAddress = null;
    }

    /// The services stay until everything is saved and the program ends.
    static Task Quit(CancellationToken run)
    {
        if (!run.IsCancellationRequested)
            App.Quit();
        return Game.Until(() => false, run);
    }

    /// Without a root screen the window would stay open with nothing to do in it. So the player is told, and the game begins anew.
    async Task Recover(CancellationToken run)
    {
        Failures.Value.RemoveAll(time => time < Game.RealTime - FailuresCountFor);
        Failures.Value.Add(Game.RealTime);
        if (Failures.Value.Count >= MostFailures)
        {
            Log.Error("The game has failed several times within a minute, so it ends.");
            GivingUpScreen.Init(Terms.Get("ErrorTitle"), Terms.Get("ErrorGivingUp"), Terms.Get("ErrorQuit"));
            await new FlowStack(run).Push(GivingUpScreen);
            await Quit(run);
            return;
        }
        ErrorScreen.Init(Terms.Get("ErrorTitle"), Terms.Get("ErrorMsg"));
        await new FlowStack(run).Push(ErrorScreen);
        await Save();
    }

    /// What the player has done is kept, as far as three seconds allow. Half-built services have nothing to keep, and might store their emptiness.
    async Task Save()
    {
        if (!_servicesStand)
            return;
        var saving = LastWords();
        saving.Forget();
        await saving.Settled().Within(3);
    }

    /// An error before the first wait fails the task, too, and not its caller.
    async Task LastWords() => await DependencyInjector.OnApplicationQuit();
}

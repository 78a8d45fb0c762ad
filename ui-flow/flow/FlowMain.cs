namespace Vistrel;

/// Plays the game from its services to its last screen, and begins anew when a screen asks for it or everything has failed.
/// It is also a node that is always there, for work that outlives the screens.
public sealed class FlowMain : Node
{
    const int MostFailures = 3;
    const float FailuresCountFor = 60;

    static readonly PerRun<FlowMain?> One = new(() => null);
    static readonly PerLoop<List<double>> Failures = new(() => []);

    public static FlowMain Instance => One.Value ?? throw new InvalidOperationException("The game has not begun.");

    public required BaseAsyncDependencyInjector DependencyInjector { get; init; }

    /// The first root screen. A root screen may answer with the one that follows it.
    public required BaseViewController StartViewController { get; init; }

    public FlowStackHandle FlowStackHandle { get; init; } = new();

    /// What the player sees when the game has failed as a whole, before it begins anew.
    public IViewController? ErrorScreen { get; init; }

    /// `make` gives the services and screens of one run, all of them new each time.
    public static async Task Play(Func<FlowMain> make)
    {
        try
        {
            One.Value = Scene.Kept.Add(make());
        }
        catch (Exception e)
        {
            Log.Error("The game cannot begin.", e);
            App.Quit();
            return;
        }
        await Instance.RunFlow(Game.RunToken);
        GameLoop.Current.Restart(() => Play(make));
    }

    /// Ends when the game shall begin anew, and otherwise with the program.
    async Task RunFlow(CancellationToken run)
    {
        try
        {
            var stack = FlowStackHandle.FlowStack = new FlowStack(run);
            await DependencyInjector.ResolveDependenciesAsync(run);
            App.Focus += DependencyInjector.OnApplicationFocus;
            App.Pause += DependencyInjector.OnApplicationPaused;
            App.Quitting += DependencyInjector.OnApplicationQuit;
            stack.AddFlowListener(DependencyInjector);
            TakeLaunchAddress(stack);
            await PlayRootScreens(stack).Quiet();
            if (stack.ShouldRestart)
                await Save();
            else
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

    async Task PlayRootScreens(FlowStack stack)
    {
        for (var screen = StartViewController; screen != null && !stack.ShouldRestart;)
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
            await Quit(run);
        }
        if (ErrorScreen != null)
            await new FlowStack(run).Push(ErrorScreen);
        await Save();
    }

    /// What the player has done is kept, as far as three seconds allow.
    async Task Save()
    {
        var saving = LastWords();
        saving.Forget();
        await Task.WhenAny(saving).Within(3);
    }

    async Task LastWords() => await DependencyInjector.OnApplicationQuit();
}

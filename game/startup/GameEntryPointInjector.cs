namespace Wendlow;

/// Gets everything ready behind the splash. The order stands in `Steps`; what a step does lies with its feature.
public sealed partial class GameEntryPointInjector(Assets assets, FlowStackHandle screens, Func<Task<Connection>> connect) : BaseAsyncDependencyInjector
{
    public override async Task ResolveDependenciesAsync(CancellationToken cancelToken)
    {
        _isLoading = true;
        var stack = new FlowStack(cancelToken);
        SystemMonitoring.ResetDelegate();
        SystemMonitoring.OnStatusReceived += (code, _, isNetworkRelated, _) => Tell(stack, isNetworkRelated, code);
        stack.Push(assets.Startup.Splash).Forget();
        FlowActions.CloseCurrentViewAction = () => CloseTopOf(stack, screens.FlowStack);
        var bar = LoadingTask(assets.Startup.Splash);
        // The player sees the splash before the work begins.
        await Game.EndOfFrame(cancelToken);

        await new StartRunner(loaded => _targetLoading = loaded, _ => Tell(stack, isNetworkRelated: true)).Run(Steps, cancelToken);

        _isLoading = false;
        await bar;
        assets.Startup.Splash.Close();
    }

    public override Task OnApplicationQuit() => WendlowUserDataManager.SaveToBackend(true);
}

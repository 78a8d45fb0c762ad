namespace Wendlow;

/// Gets everything ready behind the splash. The order stands in `Steps`; what a step does lies with its feature.
public sealed partial class GameEntryPointInjector(Assets assets, FlowStackHandle screens, Func<Task<Connection>> connect) : BaseAsyncDependencyInjector
{
    /// The splash and what is said over it. Reports of trouble come here for the whole run.
    FlowStack _flowStack = null!;

    public override async Task ResolveDependenciesAsync(CancellationToken cancelToken)
    {
        _flowStack = new(cancelToken);
        _flowStack.Push(assets.Startup.Splash).Forget();
        FlowActions.CloseCurrentViewAction = CloseTopScreen;
        SystemMonitoring.ResetDelegate();
        SystemMonitoring.OnStatusReceived += OnStatusReceived;
        _firstSecond = Game.Seconds(1, cancelToken, Clock.Real);
        // The player sees the splash before the work begins.
        await Game.EndOfFrame(cancelToken);
        await new StartRunner(loaded => _targetLoading = loaded, OnStepFailed).Run(Steps, cancelToken);
    }

    public override Task OnApplicationQuit() => WendlowUserDataManager.SaveToBackend(true);
}

namespace Wendlow;

/// What the player sees meanwhile: a bar that fills, and what to do when something is missing.
partial class GameEntryPointInjector
{
    /// Seconds in which an empty bar fills once everything is ready.
    const float MinimumLoadingTime = 2;

    float _targetLoading;
    bool _isLoading;

    /// The back key closes what lies in front: a report of the start, else a screen of the game. The splash stays until all is ready.
    void CloseTopOf(FlowStack start, FlowStack? game)
    {
        var top = start.CurrentViewController is { } report && report != assets.Startup.Splash ? report : game?.CurrentViewController;
        (top as IClosableViewController)?.Close();
    }

    /// Ends when the player wants to try again.
    async Task Tell(FlowStack stack, bool isNetworkRelated, string code = "")
    {
        var trouble = isNetworkRelated ? "NetworkError" : "Error";
        assets.Startup.StartupError.Init(Terms.Get(trouble + "Title"), $"{Terms.Get(trouble + "Msg")}\n{code}".Trim());
        await stack.Push(assets.Startup.StartupError);
    }

    /// Eases towards what is ready, and fills the rest at an even pace in the end.
    async Task LoadingTask(SplashViewController splash)
    {
        var currentLoading = _targetLoading;
        while (_isLoading)
        {
            currentLoading += (_targetLoading - currentLoading) * Math.Clamp(Game.Delta * 0.3f, 0, 1);
            splash.UpdateLoading(currentLoading);
            await Game.NextFrame(Game.RunToken);
        }
        while (currentLoading < 1)
        {
            currentLoading += Game.Delta / MinimumLoadingTime;
            splash.UpdateLoading(currentLoading);
            await Game.NextFrame(Game.RunToken);
        }
        splash.UpdateLoading(1);
    }
}

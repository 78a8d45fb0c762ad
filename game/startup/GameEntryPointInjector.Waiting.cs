namespace Wendlow;

/// What the player sees meanwhile: a bar that fills, and what to do when something is missing.
partial class GameEntryPointInjector
{
    /// Seconds in which an empty bar fills once everything is ready.
    const float MinimumLoadingTime = 0.2f;

    /// The splash has this time to itself: the start asks no service before it is over.
    Task _firstSecond = Task.CompletedTask;
    Task _loadingTask = Task.CompletedTask;
    float _targetLoading;
    bool _isLoading;

    /// The back key closes what lies in front: a report of the start, else a screen of the game. The splash stays until all is ready.
    void CloseTopScreen()
    {
        var top = _flowStack.CurrentViewController is { } report && report != assets.Startup.Splash ? report : screens.FlowStack?.CurrentViewController;
        (top as IClosableViewController)?.Close();
    }

    Task OnStatusReceived(string code, string message, bool networkError, Severity severity)
    {
        OlvixLogger.LogError($"Exception: {severity}. With code: {code} and message: {message}");
        var trouble = networkError ? "NetworkError" : "Error";
        return ShowError(Terms.Get(trouble + "Title"), $"{Terms.Get(trouble + "Msg")}\n{code}", SystemMonitoring.TroubleOver);
    }

    Task OnStepFailed(Exception failure, CancellationToken over) => Trouble.Of(failure) is { } trouble
        ? ShowError(trouble.Title, $"{trouble.Cause} {Terms.Get("Trouble/KeepsTrying")}\n{trouble.Advice}", over)
        : ShowError(Terms.Get("ErrorTitle"), Terms.Get("ErrorMsg"), over);

    /// Ends when the player closes it, or the trouble is over.
    async Task ShowError(string title, string message, CancellationToken over)
    {
        var screen = assets.Startup.StartupError;
        screen.Init(title, message.Trim());
        var shown = _flowStack.Push(screen);
        using var closing = over.Register(screen.Close);
        await shown;
    }

    void BeginLoading()
    {
        _targetLoading = 0;
        _isLoading = true;
        _loadingTask = LoadingTask(assets.Startup.Splash);
    }

    Task EndLoading()
    {
        _isLoading = false;
        return _loadingTask;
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

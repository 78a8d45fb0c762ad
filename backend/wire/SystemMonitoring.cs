namespace Olvix;

/// Tells the player about trouble with a service. Whoever owns the screens listens.
public static class SystemMonitoring
{
    static readonly PerRun<State> Own = new(() => new());

    /// Ends when the player has seen it.
    public delegate Task StatusReceivedEvent(string code, string message, bool isNetworkRelated, Severity severity);

    public static event StatusReceivedEvent? OnStatusReceived
    {
        add => Own.Value.Listeners += value;
        remove => Own.Value.Listeners -= value;
    }

    public static void ResetDelegate() => Own.Value.Listeners = null;

    /// Tries once a second until it works or the run ends. A first try may fail in silence, every other failure is reported.
    public static async Task TryWithRetry(Func<Task> taskFactory, string code, bool network, bool firstTry = true, CancellationToken token = default)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(Game.RunToken, token);
        for (var report = !firstTry; ; report = true)
        {
            try
            {
                await taskFactory();
                return;
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                if (report)
                    await ReportStatus(code, network, e, Severity.Undefined).WaitAsync(end.Token);
            }
            await Game.Delay(Exchange.Pause, end.Token, Clock.Real);
        }
    }

    /// Ends when the player wants to go on. Several troubles at once are one to her, so they share what is shown.
    public static async Task ReportStatus(string code, bool isNetworkRelated, Exception? exception, Severity severity)
    {
        if (Game.RunToken.IsCancellationRequested)
            return;
        var own = Own.Value;
        if (own.Shown.IsCompleted)
        {
            var message = $"<b>[{code}]</b> {(isNetworkRelated ? "(NET) " : "")}{exception?.Message}";
            Log.Warning(message);
            own.Shown = Show(own.Listeners, code, message, isNetworkRelated, severity);
        }
        await own.Shown;
    }

    static async Task Show(StatusReceivedEvent? listeners, string code, string message, bool isNetworkRelated, Severity severity)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            try
            {
                await listener(code, message, isNetworkRelated, severity);
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                Log.Error("The trouble with a service could not be shown.", e);
            }
    }

    sealed class State
    {
        public StatusReceivedEvent? Listeners { get; set; }
        public Task Shown { get; set; } = Task.CompletedTask;
    }
}

public enum Severity
{
    Info,
    Warning,
    Error,
    Severe,
    Fatal,
    Undefined,
}

namespace Olvix;

/// Tells the player about trouble with a service. Whoever owns the screens listens.
public static class SystemMonitoring
{
    static readonly PerRun<State> Own = new(() => new());

    /// Ends when the player has seen it, or the trouble is over.
    public delegate Task StatusReceivedEvent(string code, string message, bool isNetworkRelated, Severity severity);

    public static event StatusReceivedEvent? OnStatusReceived
    {
        add => Own.Value.Listeners += value;
        remove => Own.Value.Listeners -= value;
    }

    public static void ResetDelegate() => Own.Value.Listeners = null;

    /// Cancelled when the last of those who keep trying has got through or given up. Whoever shows the trouble takes it away then.
    public static CancellationToken TroubleOver => Own.Value.Trouble.Token;

    /// Tries once a second until it works or the run ends, also while the player looks at the report. A first try may fail in silence.
    public static async Task TryWithRetry(Func<Task> taskFactory, string code, bool network, bool firstTry = true, CancellationToken token = default)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(Game.RunToken, token);
        var own = Own.Value;
        try
        {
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
                    {
                        own.Waiting.Add(end);
                        ReportStatus(code, network, e, Severity.Undefined).Forget();
                    }
                }
                await Game.Seconds(Exchange.Pause, end.Token, Clock.Real);
            }
        }
        finally
        {
            if (own.Waiting.Remove(end) && own.Waiting.Count == 0)
                own.EndTrouble();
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
        public HashSet<object> Waiting { get; } = [];
        public CancellationTokenSource Trouble { get; private set; } = new();

        public void EndTrouble()
        {
            var over = Trouble;
            Trouble = new();
            over.Cancel();
        }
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

namespace Olvix;

/// Tells the player about trouble with a service. Whoever owns the screens listens.
public static class SystemMonitoring
{
    static readonly PerRun<State> Own = new(() => new());

    /// Gets code, message and whether it is about the connection, and ends when the player has seen it.
    public static Func<string, string, bool, Task>? OnStatusReceived
    {
        get => Own.Value.Listener;
        set => Own.Value.Listener = value;
    }

    /// Ends when the player wants to go on. Several troubles at once are one to the player, so they share what is shown.
    public static async Task ReportStatus(string code, bool isNetworkRelated, string message)
    {
        var own = Own.Value;
        if (own.Shown.IsCompleted && own.Listener != null)
            own.Shown = Show(own.Listener(code, $"<b>[{code}]</b> {(isNetworkRelated ? "(NET) " : "")}{message}", isNetworkRelated));
        await own.Shown;
    }

    static async Task Show(Task shown)
    {
        try
        {
            await shown;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error("The trouble with a service could not be shown.", e);
        }
    }

    sealed class State
    {
        public Func<string, string, bool, Task>? Listener { get; set; }
        public Task Shown { get; set; } = Task.CompletedTask;
    }
}

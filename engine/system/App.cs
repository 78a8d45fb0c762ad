namespace Engine;

/// The program as the computer sees it: its name, and what happens to it from outside.
public static class App
{
    static readonly TimeSpan Sleep = TimeSpan.FromSeconds(3);
    static readonly PerRun<Listeners> Heard = new(() => new());
    static readonly PerLoop<State> Now = new(() => new());

    /// Part of stored keys: another id makes every player a new one.
    public static string Id { get; set; } = "game";
    public static string Name { get; set; } = "Game";
    public static string Version { get; set; } = "1.0";

    public static TimeSpan Age => DateTime.Now - System.Diagnostics.Process.GetCurrentProcess().StartTime;

    public static string? LaunchAddress { get; set; }

    /// False when the player turns to another window. Comes often, so listeners must be quick.
    public static event Action<bool>? Focus
    {
        add => Heard.Value.Focus += value;
        remove => Heard.Value.Focus -= value;
    }

    /// True when the window is put away.
    public static event Action<bool>? Pause
    {
        add => Heard.Value.Pause += value;
        remove => Heard.Value.Pause -= value;
    }

    /// The computer has slept, so other clocks have run on.
    public static event Action? Woke
    {
        add => Heard.Value.Woke += value;
        remove => Heard.Value.Woke -= value;
    }

    public static event Action? LowMemory
    {
        add => Heard.Value.LowMemory += value;
        remove => Heard.Value.LowMemory -= value;
    }

    /// Last chance to save. The game plays on while its listeners work, for three seconds at most.
    public static event Func<Task>? Quitting
    {
        add => Heard.Value.Quitting += value;
        remove => Heard.Value.Quitting -= value;
    }

    /// Has the last word when the player wants to leave, and may ask her.
    public static Func<Task<bool>>? MayQuit
    {
        get => Heard.Value.MayQuit;
        set => Heard.Value.MayQuit = value;
    }

    public static bool Focused => Now.Value.Focused;
    public static bool Paused => Now.Value.Paused;
    public static bool IsQuitting => Now.Value.Quitting;

    /// The game has said goodbye; whoever steps the loop may stop.
    internal static bool Over => Now.Value.Over;

    /// The player's wish to leave, as by the window's button. A signal of the system does not ask.
    public static void AskToQuit()
    {
        if (Heard.Value.Asking.IsCompleted && !IsQuitting)
            Heard.Value.Asking = QuitIfAllowed();
    }

    /// Leaves without asking her. `Quitting` comes first.
    public static void Quit()
    {
        if (Now.Value.Quitting)
            return;
        Now.Value.Quitting = true;
        SayGoodbye(Now.Value).Forget();
    }

    /// The system gets back what the game has let go. That takes a moment, so nothing should move just then. Without a window there is little to give.
    public static void GiveBackMemory()
    {
        if (OperatingSystem.IsLinux() && GameLoop.Current.Stage.Renderer != null)
            LinuxMemory.GiveBack();
    }

    public static void WarnOfLowMemory() => Guard.CallAll(Heard.Value.LowMemory);

    /// A desktop says nothing by itself, so we look at what the last collection has found.
    internal static void WatchMemory()
    {
        if (GC.GetGCMemoryInfo() is { MemoryLoadBytes: > 0 } memory && memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes)
            WarnOfLowMemory();
    }

    internal static void Tell(bool focused, bool paused)
    {
        var now = Now.Value;
        if (now.Quitting)
            return;
        // A window loses the focus before it is put away, and gets it after it has come back.
        if (!focused)
            TellFocus(now, false);
        if (now.Paused != paused)
        {
            now.Paused = paused;
            Guard.CallAll(Heard.Value.Pause, paused);
        }
        if (focused)
            TellFocus(now, true);
    }

    /// Compares the computer's clock with the time that the loop has counted since the last call.
    internal static void Beat(DateTimeOffset clock, float passed)
    {
        var before = Now.Value.Clock;
        Now.Value.Clock = clock;
        if (before is { } then && clock - then - TimeSpan.FromSeconds(passed) > Sleep)
            Guard.CallAll(Heard.Value.Woke);
    }

    static void TellFocus(State now, bool focused)
    {
        if (now.Focused == focused)
            return;
        now.Focused = focused;
        Guard.CallAll(Heard.Value.Focus, focused);
    }

    static async Task QuitIfAllowed()
    {
        try
        {
            if (MayQuit != null && !await MayQuit())
                return;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error("The question before quitting has failed.", e);
        }
        Quit();
    }

    static async Task SayGoodbye(State now)
    {
        try
        {
            TellFocus(now, false);
            var goodbyes = Heard.Value.Quitting?.GetInvocationList().Cast<Func<Task>>().Select(Finish).ToArray() ?? [];
            await Task.WhenAll(goodbyes).Within(3);
        }
        finally
        {
            now.Over = true;
        }
    }

    static async Task Finish(Func<Task> listener)
    {
        try
        {
            await listener().Quiet();
        }
        catch (Exception e)
        {
            Log.Error("Something failed while quitting.", e);
        }
    }

    sealed class Listeners
    {
        public Action<bool>? Focus { get; set; }
        public Action<bool>? Pause { get; set; }
        public Action? Woke { get; set; }
        public Action? LowMemory { get; set; }
        public Func<Task>? Quitting { get; set; }
        public Func<Task<bool>>? MayQuit { get; set; }
        public Task Asking { get; set; } = Task.CompletedTask;
    }

    sealed class State
    {
        public bool Focused { get; set; } = true;
        public bool Paused { get; set; }
        public bool Quitting { get; set; }
        public bool Over { get; set; }
        public DateTimeOffset? Clock { get; set; }
    }
}

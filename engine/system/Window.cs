using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// The window in which the game plays. Without one, as in tests, `IsOpen` is false, and all else answers as if it stood there.
public static class Window
{
    static readonly PerLoop<State> Now = new(() => new());

    /// In pixels.
    public static Vector2 Size => GameLoop.Current.Interface.ScreenSize;

    public static int FrameRate { get => Now.Value.FrameRate; set => Now.Value.FrameRate = value; }

    /// Below 1 the scene is drawn with fewer pixels and stretched. The interface stays sharp.
    public static float RenderScale
    {
        get => GameLoop.Current.Stage.RenderScale;
        set
        {
            var stage = GameLoop.Current.Stage;
            stage.Changed |= stage.RenderScale != value;
            stage.RenderScale = value;
        }
    }

    /// This machine draws what moves coarsely. What moves only for ornament had better rest, so that all else is sharp.
    public static bool Strained => GameLoop.Current.Stage.Strained;

    public static bool IsOpen => Now.Value.Display != null;

    /// Where nobody does, as in most tests, what only a picture of the scene shows need not be made.
    public static bool SomebodyLooks => IsOpen || GameLoop.Current.Drawing != null;

    /// Says what is missing to open a window and fill it, if anything. That takes a while and needs no loop, so a program may begin with it.
    public static string? FindFault() => Display.Missing() ?? Archive.Fault;

    /// Opens the window, plays until the player closes it, and gives the program's exit code. `fault` is the answer of `FindFault`, if it was asked for.
    public static int Run(GameLoop loop, Func<Task> start, int width = 540, int height = 960, string? icon = null, bool turnsWithScreen = false,
        Task<string?>? fault = null)
    {
        using var display = Open(width, height, turnsWithScreen, fault == null ? FindFault() : fault.GetAwaiter().GetResult());
        if (display == null)
            return 1;
        Pointer.Dpi = display.Dpi;
        // A Mac shows the program's own icon, and complains about any other.
        if (icon != null && !OperatingSystem.IsMacOS())
            display.SetIcon(Picture.Shipped(icon));
        using var speaker = Speaker.Open();
        using var interrupted = QuitOn(PosixSignal.SIGINT, loop);
        using var ended = QuitOn(PosixSignal.SIGTERM, loop);
        Now.Value.Display = display;
        Log.Written += HearOthers;
        loop.Restart(start);
        // The first picture shall show something.
        loop.Step(0);
        loop.Drawing = () => display.Show(loop);
        display.Meanwhile = () => display.Listen(loop.Input);
        Play(loop, display);
        loop.Stop();
        Log.Written -= HearOthers;
        loop.Drawing = null;
        Now.Value.Display = null;
        return 0;

        // The loop knows the lines of its own thread. Those of the service and of files come from others.
        void HearOthers(LogLine line)
        {
            if (!GameLoop.Exists)
                loop.Post(() => loop.Tell(line));
        }
    }

    /// What the window shows now. The caller disposes it.
    public static SKImage Shot()
    {
        var loop = GameLoop.Current;
        // Between two frames it still knows what was destroyed at the end of the last one.
        loop.Interface.Arrange();
        if (Now.Value.Display is { } display)
            return display.Shot(loop);
        using var surface = SKSurface.Create(new SKImageInfo((int)Size.X, (int)Size.Y));
        loop.Interface.Draw(surface.Canvas);
        return surface.Snapshot();
    }

    static Display? Open(int width, int height, bool turns, string? fault)
    {
        try
        {
            return fault != null ? throw new NotSupportedException(fault) : new(App.Name, width, height, turnsWithScreen: turns);
        }
        // The window's size is kept in a file, which may be closed to us.
        catch (Exception e) when (e is NotSupportedException or IOException)
        {
            Alert.Show(e.Message);
            return null;
        }
    }

    static void Play(GameLoop loop, Display display)
    {
        const int FramesBetweenMemoryChecks = 18_000;
        // Long enough for a throw to be seen to its end.
        const double SecondsUntilDozing = 5;
        var clock = Stopwatch.StartNew();
        var alone = Stopwatch.StartNew();
        while (!App.Over)
        {
            if (loop.Frame % FramesBetweenMemoryChecks == 0)
                App.WatchMemory();
            var passed = (float)clock.Elapsed.TotalSeconds;
            clock.Restart();
            App.Beat(DateTimeOffset.UtcNow, passed);
            // The player is back, so the notice that called her is no longer needed.
            if (display.Focused && !App.Focused)
                DesktopNotices.Clear();
            App.Tell(display.Focused, display.Minimised);
            if (display.TakeTouch() || display.Focused)
                alone.Restart();
            display.Dozes = alone.Elapsed.TotalSeconds > SecondsUntilDozing;
            if (display.TakeSize() is { } size)
                loop.Interface.Fit(size);
            loop.Step(passed);
            display.ShowCursor(loop.Pointing.Cursor);
            if (display.Minimised || display.Dozes)
                Doze(loop, display, clock);
            else
                Rest(loop, display, clock);
            if (!display.Closing)
                continue;
            display.Closing = false;
            App.AskToQuit();
        }
    }

    /// Waits for the next frame. Meanwhile it listens, since a tap on a touchpad may be shorter than a frame, and work goes on whose reply has come.
    static void Rest(GameLoop loop, Display display, Stopwatch clock)
    {
        const double Glance = 0.004;
        // A hair less than the whole, so that the screen's own rhythm leads and no picture is left out.
        var length = 0.96 / FrameRate;
        display.Listen(loop.Input);
        while (length - clock.Elapsed.TotalSeconds is > 0 and var left)
        {
            Display.Sleep(Math.Min(left, Glance));
            display.Listen(loop.Input);
            loop.GoOn();
        }
    }

    /// The game goes on in long frames. The display's own sleep is exact, but pays for that by spinning for a twentieth of the time.
    static void Doze(GameLoop loop, Display display, Stopwatch clock)
    {
        // Milliseconds.
        const int Length = 95, Glance = 32;
        display.Listen(loop.Input);
        while (Length - clock.ElapsedMilliseconds is > 0 and var left)
        {
            Thread.Sleep((int)Math.Min(left, Glance));
            display.Listen(loop.Input);
        }
    }

    static PosixSignalRegistration QuitOn(PosixSignal signal, GameLoop loop) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true;
        loop.Post(App.Quit);
    });

    sealed class State
    {
        public int FrameRate { get; set; } = 60;
        public Display? Display { get; set; }
    }
}

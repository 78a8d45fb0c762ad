namespace Engine;

/// The loop of the current thread, in the short words that the whole game uses.
public static class Game
{
    public static double Time => GameLoop.Current.Time;
    public static double RealTime => GameLoop.Current.RealTime;
    public static double SeenTime => GameLoop.Current.SeenTime;
    public static float Delta => GameLoop.Current.Delta;
    public static float RealDelta => GameLoop.Current.RealDelta;
    public static long Frame => GameLoop.Current.Frame;
    public static Chance Chance => GameLoop.Current.Chance;
    public static CancellationToken RunToken => GameLoop.Current.RunToken;

    public static float Speed
    {
        get => GameLoop.Current.Speed;
        set => GameLoop.Current.Speed = value;
    }

    /// Holds the speed until it is disposed. Of several the newest rules.
    public static IDisposable WithSpeed(float speed) => GameLoop.Current.WithSpeed(speed);

    public static Task NextFrame(CancellationToken token = default, Phase at = Phase.Update) => Wait(null, token, at);

    public static Task EndOfFrame(CancellationToken token = default) => Wait(null, token, Phase.EndOfFrame);

    /// Asks once a frame, from the next frame on; at the end of the frame already in this one.
    public static Task Until(Func<bool> test, CancellationToken token = default, Phase at = Phase.Update) => Wait(test, token, at);

    /// Waits so many seconds, and not even a frame when there are none.
    public static Task Seconds(float seconds, CancellationToken token = default, Clock clock = Clock.Game)
    {
        // A sum of many frames misses round numbers by a hair.
        const double Hair = 1e-5;
        if (seconds <= Hair)
            return token.IsCancellationRequested ? Task.FromCanceled(token) : Task.CompletedTask;
        var loop = GameLoop.Current;
        if (clock == Clock.Real)
        {
            var realEnd = loop.RealTime + seconds - Hair;
            return Wait(() => loop.RealTime >= realEnd, token, Phase.Update);
        }
        var end = loop.Time + seconds - Hair;
        return Wait(() => loop.Time >= end, token, Phase.Update);
    }

    /// Marks work that waits for files, the web or another thread, so that a test's time passes no faster than real time meanwhile.
    /// When the run ends, nobody goes on to wait for it: its caller would wake up in the next run.
    public static async Task<T> Outside<T>(Task<T> work)
    {
        var loop = GameLoop.Current;
        loop.WorkOutside(1);
        try
        {
            return await work.WaitAsync(loop.RunToken);
        }
        finally
        {
            loop.WorkOutside(-1);
        }
    }

    public static Task Outside(Task work) => Outside(Done(work));

    static async Task<bool> Done(Task work)
    {
        await work;
        return true;
    }

    static Task Wait(Func<bool>? test, CancellationToken token, Phase at)
    {
        if (token.IsCancellationRequested)
            return Task.FromCanceled(token);
        var loop = GameLoop.Current;
        // The end of this frame is still to come, all other moments may have passed.
        var wait = new Wait(test, at == Phase.EndOfFrame ? loop.Frame - 1 : loop.Frame, token);
        loop.Wait(wait, at);
        return wait.Task;
    }
}

namespace Engine;

/// Small words for work that is started and not awaited, or awaited only so long.
public static class Tasks
{
    /// Nobody waits for this work: failures go to the log, cancellation is silent.
    public static void Forget(this Task work)
    {
        if (!work.IsCompletedSuccessfully)
            _ = Watch(work);
    }

    /// Ends normally when the work was cancelled.
    public static async Task Quiet(this Task work)
    {
        try
        {
            await work;
        }
        catch (OperationCanceledException)
        {
        }
    }

    /// Waits for the end of the work, however it ends: a failure is somebody else's business.
    public static Task Settled(this Task work) => Task.WhenAny(work);

    /// False when the time is over first; the work itself goes on.
    public static async Task<bool> Within(this Task work, float seconds)
    {
        using var late = new CancellationTokenSource();
        if (await Task.WhenAny(work, Game.Seconds(seconds, late.Token, Clock.Real)) != work)
            return false;
        late.Cancel();
        await work;
        return true;
    }

    /// The next time that an event comes. Each wait listens for itself, so its caller goes on inside the event.
    public static Task Next(Action<Action> listen, Action<Action> leave, CancellationToken token = default)
    {
        Action? heard = null;
        return Next<bool>(come => listen(heard = () => come(true)), _ => leave(heard!), token);
    }

    public static async Task<T> Next<T>(Action<Action<T>> listen, Action<Action<T>> leave, CancellationToken token = default)
    {
        token.ThrowIfCancellationRequested();
        var came = new TaskCompletionSource<T>();
        void Come(T what) => came.TrySetResult(what);
        listen(Come);
        try
        {
            using var end = token.Register(() => came.TrySetCanceled(token));
            return await came.Task;
        }
        finally
        {
            leave(Come);
        }
    }

    static async Task Watch(Task work)
    {
        try
        {
            await work;
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception e)
        {
            Log.Error("Work in the background failed.", e);
        }
    }
}

namespace Engine;

/// Calls what must not stop the others: a failure goes to the log.
public static class Guard
{
    public static void Call(Action work)
    {
        try
        {
            work();
        }
        catch (Exception e)
        {
            Report(e);
        }
    }

    /// Waits for the work and logs its failure under these words. Only a cancellation goes on to the caller.
    public static async Task Await(string failure, Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error(failure, e);
        }
    }

    /// Calls every listener, also after one has failed.
    public static void CallAll(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Call(listener);
    }

    public static void CallAll<T>(Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            try
            {
                listener(value);
            }
            catch (Exception e)
            {
                Report(e);
            }
    }

    public static void CallAll<T1, T2>(Action<T1, T2>? listeners, T1 first, T2 second)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            try
            {
                listener(first, second);
            }
            catch (Exception e)
            {
                Report(e);
            }
    }

    public static void CallAll<T1, T2, T3>(Action<T1, T2, T3>? listeners, T1 first, T2 second, T3 third)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            try
            {
                listener(first, second, third);
            }
            catch (Exception e)
            {
                Report(e);
            }
    }

    static void Report(Exception e)
    {
        // A cancelled piece of work was ended on purpose.
        if (e is not OperationCanceledException)
            Log.Error("Something failed, the others go on.", e);
    }
}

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
        catch (OperationCanceledException)
        {
            // Somebody ended this work on purpose.
        }
        catch (Exception e)
        {
            Log.Error("Something failed, the others go on.", e);
        }
    }

    /// Calls every listener, also after one has failed.
    public static void CallAll(Action? listeners)
    {
        if (listeners == null)
            return;
        if (listeners.HasSingleTarget)
            Call(listeners);
        else
            foreach (var listener in Delegate.EnumerateInvocationList(listeners))
                Call(listener);
    }

    public static void CallAll<T>(Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Call(() => listener(value));
    }
}

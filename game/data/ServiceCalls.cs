namespace Wendlow;

/// For screens that have something to show or to say whether the service answers or not.
static class ServiceCalls
{
    /// Seconds before a service that has not answered is asked again.
    public const float AskAgain = 5;

    /// Returns none, or false, when no answer comes.
    public static async Task<T?> Ask<T>(Func<Task<T>> call)
    {
        try
        {
            return await call();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Warning($"The service did not answer: {e.Message}");
            return default;
        }
    }

    /// `tellHer` is called when the service has refused, or has not answered.
    public static async Task<bool> Try(Func<Task<bool>> call, Action tellHer)
    {
        var done = await Ask(call);
        if (!done)
            tellHer();
        return done;
    }
}

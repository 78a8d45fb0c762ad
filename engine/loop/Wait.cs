namespace Engine;

/// One wait for a later frame: ends when its test holds, or at the next look after its token was cancelled.
sealed class Wait(Func<bool>? test, long since, CancellationToken token) : TaskCompletionSource
{
    public bool HasEnded(long frame)
    {
        if (token.IsCancellationRequested)
        {
            TrySetCanceled(token);
            return true;
        }
        if (frame <= since)
            return false;
        try
        {
            if (test != null && !test())
                return false;
            TrySetResult();
        }
        catch (Exception e)
        {
            TrySetException(e);
        }
        return true;
    }
}

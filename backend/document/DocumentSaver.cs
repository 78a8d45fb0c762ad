namespace Olvix;

/// The only way of a player's document to the service. It sees for itself whether something has changed, and sends one version after the other.
/// What `write` gives at first is what the service has; `send` fails unless the text is stored. An unchanged text only goes out if it `isMissed`.
sealed class DocumentSaver(Func<string> write, Func<string, CancellationToken, Task> send, Func<CancellationToken, Task<bool>> isMissed)
{
    readonly CancellationTokenSource _end = CancellationTokenSource.CreateLinkedTokenSource(Game.RunToken);
    Task _last = Task.CompletedTask;

    /// None when nobody knows: an upload whose answer was lost may have been stored.
    string? _stored = write();

    /// Raised when a save has failed, so that the service lacks what has changed.
    public event Action? Failed;

    public Exception? Failure { get; private set; }

    public int Failures { get; private set; }

    /// True when the service has everything that had changed by now.
    public Task<bool> Save()
    {
        var save = SaveAfter(_last);
        _last = save;
        return save;
    }

    /// Runs `work` when no upload is under way, and lets none begin until it has ended.
    public Task Between(Func<Task> work)
    {
        var worked = WorkAfter(_last);
        _last = worked.Settled();
        return worked;

        async Task WorkAfter(Task before)
        {
            await before;
            await work();
        }
    }

    /// The document is somebody else's now, or nobody's: nothing more is sent.
    public void Stop()
    {
        _end.Cancel();
        Failure = null;
        Failures = 0;
    }

    async Task<bool> SaveAfter(Task before)
    {
        await before;
        try
        {
            _end.Token.ThrowIfCancellationRequested();
            var text = write();
            if (text != _stored || await isMissed(_end.Token))
                await send(text, _end.Token);
            _stored = text;
            Failure = null;
            Failures = 0;
            return true;
        }
        catch (OperationCanceledException)
        {
            return false;
        }
        catch (Exception e)
        {
            _stored = null;
            Failure = e;
            Failures++;
            Log.Error("The player's document could not be saved. It is tried again soon.", e);
            Failed?.Invoke();
            return false;
        }
    }
}

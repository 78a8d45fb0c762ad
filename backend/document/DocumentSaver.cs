namespace Olvix;

/// The only way of a player's document to the service. It sees for itself whether something has changed, and sends one version after the other.
/// What `write` gives at first is what the service has.
sealed class DocumentSaver(Func<string> write, Func<string, CancellationToken, Task<bool>> send)
{
    readonly CancellationTokenSource _end = CancellationTokenSource.CreateLinkedTokenSource(Game.RunToken);
    Task<bool> _last = Task.FromResult(true);

    /// None when nobody knows: an upload whose answer was lost may have been stored.
    string? _stored = write();

    /// The service does not have what has changed.
    public event Action? Failed;

    /// True when the service has everything that had changed by now.
    public Task<bool> Save() => _last = SaveAfter(_last);

    /// The document is somebody else's now, or nobody's: nothing more is sent.
    public void Stop() => _end.Cancel();

    async Task<bool> SaveAfter(Task before)
    {
        await before;
        try
        {
            _end.Token.ThrowIfCancellationRequested();
            var text = write();
            if (text != _stored && !await send(text, _end.Token))
                throw new ServiceException("The service refused it.");
            _stored = text;
            return true;
        }
        catch (OperationCanceledException)
        {
            return false;
        }
        catch (Exception e)
        {
            _stored = null;
            Log.Error("The player's document could not be saved. It is tried again soon.", e);
            Failed?.Invoke();
            return false;
        }
    }
}

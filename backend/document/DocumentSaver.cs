namespace Olvix;

/// The only way of a player's document to the service. It looks for itself whether something has changed, so that no change is lost because
/// somebody forgot to report it, and sends one version after the other.
sealed class DocumentSaver
{
    /// Ten seconds after a change it must have arrived.
    const float Soon = 9;
    const float NowAndThen = 30;

    readonly Func<string> _write;
    readonly Func<string, CancellationToken, Task<bool>> _send;
    readonly CancellationTokenSource _end = CancellationTokenSource.CreateLinkedTokenSource(Game.RunToken);
    Task<bool> _last = Task.FromResult(true);
    string _stored;
    double _due = Game.RealTime + NowAndThen;

    /// What `write` gives now is what the service has.
    public DocumentSaver(Func<string> write, Func<string, CancellationToken, Task<bool>> send)
    {
        _write = write;
        _send = send;
        _stored = write();
        Watch().Forget();
    }

    public void Changed() => _due = Math.Min(_due, Game.RealTime + Soon);

    /// True when the service has everything that had changed by now.
    public Task<bool> Save() => _last = SaveAfter(_last);

    /// The document is somebody else's now, or nobody's: nothing more is sent.
    public void Stop() => _end.Cancel();

    async Task Watch()
    {
        while (true)
        {
            await Game.Until(() => Game.RealTime >= _due, _end.Token);
            await Save();
        }
    }

    async Task<bool> SaveAfter(Task before)
    {
        await before;
        _due = Game.RealTime + NowAndThen;
        try
        {
            _end.Token.ThrowIfCancellationRequested();
            var text = _write();
            if (text != _stored && !await _send(text, _end.Token))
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
            Log.Error("The player's document could not be saved. It is tried again soon.", e);
            Changed();
            return false;
        }
    }
}

namespace Wendlow;

/// Bodies that several cards share. The last one to give a body back drops it.
sealed class CutBodies : IDisposable
{
    readonly Dictionary<Key, (CutBody Body, int Users)> _bodies = [];

    public CutBody this[Key key] => _bodies[key].Body;

    public CutBody Take(Key key)
    {
        var (body, users) = _bodies.TryGetValue(key, out var known) ? known : (Make(key), 0);
        _bodies[key] = (body, users + 1);
        return body;
    }

    /// Makes a body beside the main thread, so that taking it costs nothing.
    public async Task Prepare(Key key)
    {
        if (_bodies.ContainsKey(key))
            return;
        var body = await Game.Outside(Task.Run(() => Make(key)));
        if (!_bodies.TryAdd(key, (body, 0)))
            body.Dispose();
    }

    public void Return(Key key)
    {
        // After a restart the cards of the last run come to give back what is gone already.
        if (!_bodies.TryGetValue(key, out var known))
            return;
        if (known.Users > 1)
            _bodies[key] = (known.Body, known.Users - 1);
        else if (_bodies.Remove(key))
            known.Body.Dispose();
    }

    public void Dispose()
    {
        foreach (var (body, _) in _bodies.Values)
            body.Dispose();
        _bodies.Clear();
    }

    static CutBody Make(Key key) => key.Thick > 0
        ? CutBody.Lying(key.Face, key.Back, key.Size, key.Round, key.Thick, key.Rim ?? CutoutBuilder.Paper, key.Finish)
        : CutBody.Standing(key.Face, key.Size, key.Round, key.Rim, key.Finish.Edge);

    /// Everything on which a body's look depends. A figure has no thickness of its own, and `Round` is its border.
    public sealed record Key(Picture Face, Picture? Back, Vector2 Size, float Round, float Thick, SKColor? Rim, CardFinish Finish);
}

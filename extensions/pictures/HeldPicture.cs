namespace Olvix;

/// The hold that a node has on one picture of a cache while it is shown. The node itself calls `Appeared`, and `Release` when it disappears.
/// For nodes that print the picture on a thing or melt it into the next one; those that only show it are a `LoadedImage`.
sealed class HeldPicture(Node owner, Func<Task<Picture?>, Task> show)
{
    BackgroundImageCache? _cache;
    Routine? _loading;

    public string? Reference { get; private set; }

    /// From the beginning of the load.
    public bool IsHeld { get; private set; }

    public void Want(BackgroundImageCache? cache, string? reference)
    {
        if (IsHeld && reference == Reference)
            return;
        Release();
        _cache = cache;
        Reference = reference;
        if (owner.Shown)
            Load();
    }

    public void Appeared()
    {
        if (!IsHeld && Reference != null)
            Load();
    }

    public void Release()
    {
        _loading?.Stop();
        if (IsHeld)
            _cache?.UnloadImage(Reference);
        IsHeld = false;
    }

    /// A second hold on the present picture, which ends with the action that is given back.
    public Action? HoldLonger()
    {
        var cache = _cache;
        var reference = Reference;
        if (!IsHeld || cache?.GetSprite(reference) == null)
            return null;
        cache.LoadImage(reference).Forget();
        return () => cache.UnloadImage(reference);
    }

    void Load()
    {
        IsHeld = true;
        _loading = owner.Run(token => show((_cache?.LoadImage(Reference) ?? Task.FromResult<Picture?>(null)).WaitAsync(token)));
    }
}

namespace Wendlow;

/// The picture at an address, there as long as it is held in some cache. Nothing is given back that was not taken.
sealed class ServedPicture(string? address)
{
    readonly List<BackgroundImageCache> _holds = [];

    public Picture? Picture => _holds.Select(cache => cache.GetSprite(address)).FirstOrDefault(picture => picture != null);

    public Task<Picture?> Load(BackgroundImageCache cache)
    {
        _holds.Add(cache);
        return cache.LoadImage(address);
    }

    public void Unload(BackgroundImageCache cache)
    {
        if (_holds.Remove(cache))
            cache.UnloadImage(address);
    }

    /// Leaves the picture to its caches.
    public void Forget() => _holds.Clear();
}

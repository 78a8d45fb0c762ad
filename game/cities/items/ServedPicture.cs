namespace Wendlow;

/// The picture at an address, there as long as it is held in some cache. Nothing is given back that was not taken.
sealed class ServedPicture(string? address)
{
    readonly List<BackgroundImageCache> _holds = [];

    public Picture? Picture => _holds.Select(cache => cache.GetSprite(address)).FirstOrDefault(picture => picture != null);

    /// Without waiting: one that the game has itself, or one of the city on the table.
    public static Picture? AtHand(string? address) => Picture.ShippedAt(address) ?? WendlowManager.StoredImageCache.GetSprite(address);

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

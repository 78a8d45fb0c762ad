namespace Vistrel;

/// A large picture out of the cache of the screen that shows it.
public sealed class LoadingBackgroundImage : LoadedImage
{
    BackgroundImageCache? _cache, _heldIn;

    public void Init(BackgroundImageCache? cache, string? imageReference)
    {
        _cache = cache;
        Want(imageReference);
    }

    protected override Picture? Find(string? reference) => _cache?.GetSprite(reference);

    protected override Task<Picture?> Hold(string reference)
    {
        _heldIn = _cache;
        return _cache?.LoadImage(reference) ?? Task.FromResult<Picture?>(null);
    }

    protected override void Release(string reference) => _heldIn?.UnloadImage(reference);
}

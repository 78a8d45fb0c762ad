namespace Vistrel;

/// A large picture out of the cache of the screen that shows it.
public sealed class LoadingBackgroundImage : LoadedImage
{
    BackgroundImageCache? _cache, _heldIn;

    /// Further images that show the same picture.
    public IReadOnlyList<Image> Images { get; init; } = [];

    /// Without it the picture is fetched only by an `Init` while the image is shown.
    public bool LoadOnEnable { get; init; } = true;

    /// Without it a hidden image keeps its picture until it shows another one or is destroyed.
    public bool UnloadOnDisable { get; init; } = true;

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

    private protected override void Present(Picture? picture)
    {
        base.Present(picture);
        foreach (var image in Images)
            image.Picture = picture;
    }

    protected override void Appeared()
    {
        if (LoadOnEnable)
            base.Appeared();
    }

    protected override void Disappeared()
    {
        if (UnloadOnDisable)
            base.Disappeared();
    }

    protected override void Destroyed() => Leave();
}

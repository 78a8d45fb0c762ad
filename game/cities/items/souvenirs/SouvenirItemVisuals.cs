/*
 * Keeps a souvenir's texts and its picture, which `ServedPicture` loads through the caches it is
 * given. Each load adds a hold that one unload with the same cache gives back, while a single flag
 * decides whether `Icon` shows anything.
 */
namespace Wendlow;

/// Picture, name and story of a souvenir.
public sealed class SouvenirItemVisuals : TemplatedVisuals
{
    readonly ServedPicture _served;
    bool _isLoaded;

    public SouvenirItemVisuals(string? imageURL, string? name, string? description, BackgroundImageCache? backgroundImageCache, IItemVisualConfig template)
        : base(template)
    {
        ImageURL = imageURL;
        ImageCache = backgroundImageCache;
        _served = new(imageURL);
        SetName(name);
        SetDescription(description);
    }

    public string? ImageURL { get; }
    public BackgroundImageCache? ImageCache { get; }

    /// Null until it is loaded, and after any unload, even if another cache still holds the picture.
    public override Picture? Icon => _isLoaded ? _served.Picture : null;

    public void SetName(string? name) => SingularName = name ?? "";

    public void SetDescription(string? description) => Description = description ?? "";

    public Task LoadAssets(BackgroundImageCache backgroundImageCache, CancellationToken token)
    {
        _isLoaded = true;
        return _served.Load(backgroundImageCache);
    }

    /// <summary>
    /// Reads the picture past the flag, so an unload from another cache during the wait does not
    /// hide it. The hold on the temporary cache stays afterwards.
    /// </summary>
    public override async Task<Picture?> GetIconAsync(CancellationToken token)
    {
        await LoadAssets(WendlowManager.TempImageCache, token);
        return _served.Picture;
    }

    public void UnloadAssets(BackgroundImageCache? backgroundImageCache)
    {
        _isLoaded = false;
        // Without a cache, all holds are dropped at once and no cache is told to unload.
        if (backgroundImageCache == null)
            _served.Forget();
        else
            _served.Unload(backgroundImageCache);
    }
}

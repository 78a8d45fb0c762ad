namespace Wendlow;

/// One picture of a landmark, and what is told about it.
public sealed class SightsItemVisuals : TemplatedVisuals
{
    readonly ServedPicture _served;
    Picture? _overrideSprite;

    public SightsItemVisuals(string? name, IReadOnlyList<string>? introDescriptions, IItemVisualConfig template, string? imageURL) : base(template)
    {
        OverrideName(name);
        IntroDescriptions = introDescriptions ?? [];
        ImageURL = imageURL;
        _served = new(imageURL);
    }

    /// Null for a look without a picture of its own.
    public string? ImageURL { get; }

    /// Nothing reads them: what the guide tells on the way in comes from `GetSightIntroTexts`.
    public IReadOnlyList<string> IntroDescriptions { get; }

    public bool HasOverrideSprite => _overrideSprite != null;

    public override Picture? Icon => _overrideSprite ?? _served.Picture ?? base.Icon;

    public void OverrideSprite(Picture? sprite) => _overrideSprite = sprite;

    /// For a picture that was made for this look alone.
    public void DestroyOverrideSprite()
    {
        _overrideSprite?.Dispose();
        _overrideSprite = null;
    }

    public void OverrideName(string? overrideName) => SingularName = overrideName ?? "";

    public Task LoadAssets(BackgroundImageCache imageCache, CancellationToken token)
    {
        _overrideSprite = null;
        return _served.Load(imageCache);
    }

    public void UnloadAssets(BackgroundImageCache imageCache)
    {
        _served.Unload(imageCache);
        _overrideSprite = null;
    }
}

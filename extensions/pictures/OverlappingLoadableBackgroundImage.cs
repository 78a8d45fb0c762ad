namespace Olvix;

/// A picture out of a cache that melts into the next one. The old one stays until the new one is there.
public sealed class OverlappingLoadableBackgroundImage : Node2D
{
    readonly Image _image = new() { Fit = Fit.Cover, Solid = false };
    readonly Image _overlapImage = new() { Fit = Fit.Cover, Solid = false, Alpha = 0 };
    readonly HeldPicture _picture;
    Action? _releaseOverlap;
    Tween? _fading;
    bool _hasImage;

    public OverlappingLoadableBackgroundImage()
    {
        Children = [_image, _overlapImage];
        _picture = new(this, loading => LoadImage(loading, overlaps: _hasImage));
    }

    public float OverlapTransitionDuration { get; init; } = 0.2f;

    /// "On" while the first picture is on its way.
    public BoolStateChanger? LoadingStateChanger { get; init; }

    public void Load(BackgroundImageCache cache, string? imageReference)
    {
        if (_picture.IsHeld && imageReference == _picture.Reference)
            return;
        if (_picture.HoldLonger() is { } release)
        {
            ReleaseOverlap();
            _releaseOverlap = release;
        }
        _picture.Want(cache, imageReference);
        // Not earlier: the first picture has none from which it could melt.
        _hasImage |= Shown;
    }

    /// True from the moment in which the picture was asked for.
    public bool IsImageLoaded() => _picture.IsHeld;

    protected override void Appeared() => _picture.Appeared();

    protected override void Disappeared()
    {
        _picture.Release();
        ReleaseOverlap();
    }

    async Task LoadImage(Task<Picture?> loading, bool overlaps)
    {
        _fading?.Stop();
        if (overlaps)
        {
            _overlapImage.Picture = _image.Picture;
            _overlapImage.Alpha = 1;
        }
        else
            LoadingStateChanger?.SetState(true);
        _image.Picture = await loading;
        // Not only for the first picture: another one may have been asked for before that had come.
        LoadingStateChanger?.SetStateAnimated(false, this);
        _fading = _overlapImage.FadeTo(0, OverlapTransitionDuration).Then(ReleaseOverlap);
    }

    void ReleaseOverlap()
    {
        _releaseOverlap?.Invoke();
        _releaseOverlap = null;
    }
}

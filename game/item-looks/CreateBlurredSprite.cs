namespace Wendlow;

/// Puts a soft copy of a picture into an image, once each time that it is asked to.
public sealed class CreateBlurredSprite(Image image) : Node
{
    Picture? _result;

    public CreateBlurredSpriteAsset Blur { get; init; } = new();
    public Picture? Sprite { get; set; }

    /// Set it, and the next frame shows the copy.
    public bool CapturePending { get; set; }

    /// The copy lasts until the next one is made, or this node ends.
    public Picture Capture(Picture fromSprite)
    {
        _result?.Dispose();
        return _result = Blur.Capture(fromSprite);
    }

    protected override void Update()
    {
        if (!CapturePending)
            return;
        CapturePending = false;
        if (Sprite != null)
            image.Picture = Capture(Sprite);
    }

    protected override void Destroyed() => _result?.Dispose();
}

namespace Wendlow;

/// Makes square and soft copies of pictures. Whoever asks for one owns it.
public sealed class CreateBlurredSpriteAsset
{
    /// Pixels across a square copy, and across a soft one.
    public int BlitTextureSize { get; set; } = 512;
    public int TextureSize { get; set; } = 64;

    /// The share of the square's width that the picture takes.
    public float BlitScaleDown { get; set; } = 0.6f;

    public Picture CreateSquareSprite(Picture fromSprite, Vector2 anchor) => fromSprite.Fitted(BlitTextureSize, anchor, BlitScaleDown);

    public Picture Capture(Picture fromSprite) => fromSprite.Blurred(TextureSize);
}

namespace Wendlow;

/// Makes square and soft copies of pictures. Whoever asks for one owns it.
public sealed class CreateBlurredSpriteAsset
{
    /// Pixels across a square copy, and across a soft one.
    public int BlitTextureSize { get; set; } = 512;
    public int TextureSize { get; set; } = 64;

    /// The share of the square's width that the picture takes.
    public float BlitScaleDown { get; set; } = 0.6f;

    /// A soft copy is a little larger, so that it shows round the sharp one.
    public float ScaleUp { get; set; } = 1.1f;

    /// Pixels by which the first round of blurring spreads; each further round spreads twice as far.
    public float BlurSize { get; set; } = 0.7f;
    public int Iterations { get; set; } = 3;

    /// Blurs add up by their squares, so one does the work of all rounds.
    float Spread => BlurSize * MathF.Sqrt((MathF.Pow(4, Math.Max(1, Iterations)) - 1) / 3);

    public Picture CreateSquareSprite(Picture fromSprite, Vector2 anchor) => fromSprite.Fitted(BlitTextureSize, anchor, BlitScaleDown);

    public Picture Capture(Picture fromSprite) => fromSprite.Blurred(TextureSize, Spread / TextureSize, ScaleUp);
}

namespace Engine;

/// Pictures cut out of white card: a border round their outline and a soft shadow.
static class Sticker
{
    const float Border = 0.032f, Shade = 0.02f;

    /// Room for the border on each side, as a share of the picture's longer side.
    public const float Margin = 0.125f;

    static readonly SKColor Shadow = new(20, 30, 70, 90);

    // Whatever the blurred outline covers at all becomes solid white.
    static readonly float[] Harden = [0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 16, -1.2f];

    /// The result is larger than the picture by its margins.
    public static SKImage Make(SKImage image)
    {
        var size = Math.Max(image.Width, image.Height);
        var margin = (int)MathF.Ceiling(size * Margin);
        var border = Math.Max(1.5f, size * Border);
        var shade = size * Shade;
        using var surface = SKSurface.Create(new SKImageInfo(image.Width + 2 * margin, image.Height + 2 * margin));
        using var spread = SKImageFilter.CreateBlur(border, border);
        using var harden = SKColorFilter.CreateColorMatrix(Harden);
        using var white = SKImageFilter.CreateColorFilter(harden, spread);
        using var shadow = SKImageFilter.CreateDropShadow(0, shade, shade, shade, Shadow, white);
        using var paint = new SKPaint { ImageFilter = shadow };
        surface.Canvas.DrawImage(image, margin, margin, SKSamplingOptions.Default, paint);
        surface.Canvas.DrawImage(image, margin, margin, SKSamplingOptions.Default);
        return surface.Snapshot();
    }
}

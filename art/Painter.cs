using Svg.Skia;

namespace Workshop;

/// Turns vector drawings into pictures.
static class Painter
{
    /// Raise it when pictures come out differently: they are then all drawn again.
    public const int Edition = 1;

    /// Drawn four times larger and reduced: at its own size a drawing's inner shadows leave bright hairlines.
    public static byte[] Paint(string svg, int size)
    {
        int large = size * 4;
        using var drawing = new SKSvg();
        var picture = drawing.FromSvg(svg)!;
        var bounds = picture.CullRect;
        using var canvas = SKSurface.Create(new SKImageInfo(large, large));
        float scale = large / Math.Max(bounds.Width, bounds.Height);
        canvas.Canvas.Translate((large - bounds.Width * scale) / 2, (large - bounds.Height * scale) / 2);
        canvas.Canvas.Scale(scale);
        canvas.Canvas.DrawPicture(picture);
        using var image = canvas.Snapshot();
        using var reduced = SKSurface.Create(new SKImageInfo(size, size));
        reduced.Canvas.DrawImage(image, new SKRect(0, 0, size, size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var result = reduced.Snapshot();
        return result.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}

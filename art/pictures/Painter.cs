using System.Globalization;
using System.Text.RegularExpressions;
using Svg.Skia;

namespace Workshop;

/// Turns vector drawings into pictures.
static class Painter
{
    /// The largest size at which the interface shows a picture.
    public const int Usual = 384;

    /// For landmarks, which fill the window when they are visited, and for all drawings of our own.
    public const int Large = 768;

    static readonly Regex ColorMatrix = new("(?<=<feColorMatrix [^>]*values=\")[^\"]+");
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// Drawn larger and reduced: at its own size a drawing's inner shadows have jagged edges.
    public static byte[] Paint(string svg, int size)
    {
        using var drawing = new SKSvg();
        var picture = drawing.FromSvg(Tinted(svg))!;
        var bounds = picture.CullRect;
        int large = size * 2;
        float scale = large / Math.Max(bounds.Width, bounds.Height);
        using var canvas = SKSurface.Create(new SKImageInfo(large, large));
        canvas.Canvas.Translate((large - bounds.Width * scale) / 2, (large - bounds.Height * scale) / 2);
        canvas.Canvas.Scale(scale);
        canvas.Canvas.DrawPicture(picture);
        using var image = canvas.Snapshot();
        using var reduced = SKSurface.Create(new SKImageInfo(size, size));
        reduced.Canvas.DrawImage(image, new SKRect(0, 0, size, size), Smooth);
        return Png(reduced);
    }

    /// The library takes what a matrix adds to a colour for 255 times as much, which would turn all inner shadows white.
    static string Tinted(string svg) => ColorMatrix.Replace(svg, found =>
    {
        var cells = found.Value.Split(' ');
        for (var i = 4; i < cells.Length; i += 5)
            cells[i] = (double.Parse(cells[i], CultureInfo.InvariantCulture) / 255).ToString("F7", CultureInfo.InvariantCulture);
        return string.Join(' ', cells);
    });

    public static byte[] Png(SKSurface surface)
    {
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}

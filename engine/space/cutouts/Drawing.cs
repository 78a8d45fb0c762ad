namespace Engine;

/// A picture that can be drawn at any size, and what of it shines at night.
public sealed record Drawing(float Width, float Height, Action<SKCanvas> Draw, Action<SKCanvas>? Glow = null)
{
    /// What it shows, if that is a picture.
    public Picture? Picture { get; private init; }

    public static Drawing Of(Picture picture) =>
        new(picture.Width, picture.Height, canvas => picture.Print(canvas, new(0, 0, picture.Width, picture.Height))) { Picture = picture };

    /// Drawn so many times larger.
    public SKBitmap At(float scale)
    {
        var pixels = new SKBitmap(new SKImageInfo((int)MathF.Ceiling(Width * scale), (int)MathF.Ceiling(Height * scale), SKColorType.Rgba8888));
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        canvas.Scale(scale);
        Draw(canvas);
        return pixels;
    }
}

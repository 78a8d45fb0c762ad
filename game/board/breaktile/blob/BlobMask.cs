namespace Wendlow;

/// The tiles of a blob, a few pixels each, inside a frame of one pixel. Rows count from below.
/// A pixel knows four places: its own (alpha), the one to its left (blue), the one below (green), and the one left of that (red).
public sealed class BlobMask(int width, int height)
{
    const int Red = 0, Green = 1, Blue = 2, Alpha = 3, Channels = 4;

    readonly byte[] _pixels = new byte[width * height * Channels];

    public int Width => width;
    public int Height => height;

    public SKColor this[int x, int y] => new(At(x, y, Red), At(x, y, Green), At(x, y, Blue), At(x, y, Alpha));

    /// Fills a square, and tells the pixels to its right and above it.
    public void SetBlock(int left, int bottom, int side, float alpha)
    {
        var value = ToByte(alpha);
        for (var y = bottom; y < bottom + side; y++)
            for (var x = left; x < left + side; x++)
            {
                At(x, y, Alpha) = value;
                At(x + 1, y, Blue) = value;
                At(x, y + 1, Green) = value;
                At(x + 1, y + 1, Red) = value;
            }
    }

    public void SetFrame(float alpha)
    {
        for (var x = 0; x < width; x++)
        {
            SetOnly(x, 0, Red, alpha);
            SetOnly(x, height - 1, Alpha, alpha);
        }
        for (var y = 0; y < height; y++)
        {
            SetOnly(0, y, Alpha, alpha);
            SetOnly(width - 1, y, Red, alpha);
        }
    }

    public IEnumerable<(int X, int Y)> FilledPixels() =>
        from y in Enumerable.Range(0, height) from x in Enumerable.Range(0, width) where this[x, y] != 0 select (x, y);

    public SKImage ToImage() => SKImage.FromPixelCopy(new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul), _pixels);

    static byte ToByte(float alpha) => (byte)MathF.Round(255 * Math.Clamp(alpha, 0, 1));

    ref byte At(int x, int y, int channel) => ref _pixels[(y * width + x) * Channels + channel];

    void SetOnly(int x, int y, int channel, float alpha)
    {
        for (var each = 0; each < Channels; each++)
            At(x, y, each) = each == channel ? ToByte(alpha) : default;
    }
}

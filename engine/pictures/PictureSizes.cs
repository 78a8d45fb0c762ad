namespace Engine;

/// The sizes in which a picture was drawn lately. Reducing it anew in each frame would be slow, and pale where lines are thin.
sealed class PictureSizes(Picture picture) : IDisposable
{
    const int Most = 8;

    readonly List<(int Width, bool DieCut, Task<SKImage> Image)> _made = [];

    public Task<SKImage> Get(int width, bool dieCut)
    {
        lock (_made)
        {
            var at = _made.FindIndex(one => one.Width == width && one.DieCut == dieCut);
            var found = at < 0 ? (width, dieCut, Task.Run(() => Make(width, dieCut))) : _made[at];
            if (at >= 0)
                _made.RemoveAt(at);
            else if (_made.Count == Most)
                _made.RemoveAt(0);
            _made.Add(found);
            return found.Item3;
        }
    }

    public void Dispose()
    {
        lock (_made)
            _made.Clear();
    }

    SKImage Make(int width, bool dieCut)
    {
        var height = Math.Max(1, (int)MathF.Round((float)width * picture.Height / picture.Width));
        var image = Reduce(picture.Face, width, height);
        return dieCut ? Sticker.Make(image) : image;
    }

    /// Halves until it is nearly there: skipped pixels would make edges rough.
    static SKImage Reduce(SKImage image, int width, int height)
    {
        while (image.Width > 2 * width && image.Height > 2 * height)
            image = Draw(image, image.Width / 2, image.Height / 2, new(SKFilterMode.Linear));
        return image.Width == width && image.Height == height ? image : Draw(image, width, height, new(SKCubicResampler.Mitchell));
    }

    static SKImage Draw(SKImage image, int width, int height, SKSamplingOptions sampling)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.DrawImage(image, new SKRect(0, 0, width, height), sampling);
        return surface.Snapshot();
    }
}

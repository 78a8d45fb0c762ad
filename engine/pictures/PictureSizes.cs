namespace Engine;

/// The sizes in which a picture was drawn lately. Reducing it anew in each frame would be slow, and pale where lines are thin.
sealed class PictureSizes(Picture picture)
{
    const int Most = 8;

    /// Rounded up to this many pixels, so that a picture that grows slowly is not reduced anew for each step.
    const int Step = 8;

    readonly List<Size> _made = [];

    /// Made beside the main thread. `width` counts in pixels of the screen.
    public Task<SKImage> Get(float width, bool dieCut)
    {
        var pixels = (int)Math.Clamp(MathF.Ceiling(width / Step) * Step, 1, picture.Width);
        lock (_made)
        {
            foreach (var size in _made)
                if (size.Width == pixels && size.DieCut == dieCut)
                    return size.Image;
            if (_made.Count >= Most && _made[0].Image.IsCompleted)
                _made.RemoveAt(0);
            var image = Begin(pixels, dieCut);
            _made.Add(new(pixels, dieCut, image));
            return image;
        }
    }

    /// Whether these pixels are being reduced at the moment, or shown as they are.
    public bool Need(SKImage face)
    {
        lock (_made)
            return _made.Any(size => size.Image is not { IsCompletedSuccessfully: true, Result: var image } || image == face);
    }

    /// Drops the finished sizes. They are left to the garbage collector, since another thread may be drawing one.
    public void Forget()
    {
        lock (_made)
            _made.RemoveAll(size => size.Image.IsCompleted);
    }

    /// Throws away the picture's pixels, as soon as nobody reduces them any more.
    public void Close()
    {
        lock (_made)
        {
            Task.WhenAll(_made.Select(size => size.Image)).ContinueWith(_ => picture.Face.Dispose(), TaskScheduler.Default);
            _made.Clear();
        }
    }

    // A method of its own, since a lambda in `Get` would cost an object at every call.
    Task<SKImage> Begin(int width, bool dieCut) => Task.Run(() => Make(width, dieCut));

    async Task<SKImage> Make(int width, bool dieCut)
    {
        var face = await picture.Decoded;
        var height = Math.Max(1, (int)MathF.Round((float)width * picture.Height / picture.Width));
        // Full-sized pixels that are shown as they are must be lent by `Face`, or they could be freed while somebody draws them.
        var image = width < face.Width ? Reduce(face, width, height) : dieCut ? face : picture.Face;
        return dieCut ? Sticker.Make(image) : image;
    }

    /// Halves until it is nearly there: skipped pixels would make edges rough.
    static SKImage Reduce(SKImage image, int width, int height)
    {
        if (image.Width <= 2 * width || image.Height <= 2 * height)
            return Draw(image, width, height, new(SKCubicResampler.Mitchell));
        using var half = Draw(image, image.Width / 2, image.Height / 2, new(SKFilterMode.Linear));
        return Reduce(half, width, height);
    }

    static SKImage Draw(SKImage image, int width, int height, SKSamplingOptions sampling)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.DrawImage(image, new SKRect(0, 0, width, height), sampling);
        return surface.Snapshot();
    }

    readonly record struct Size(int Width, bool DieCut, Task<SKImage> Image);
}

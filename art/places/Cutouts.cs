namespace Workshop;

/// Pictures cut out of white card, standing on the ground of a scene.
sealed class Cutouts(IReadOnlyDictionary<string, byte[]> pictures)
{
    static readonly SKColor Shade = new(20, 30, 70, 80);
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// As large as it fits into the width and height, its lower edge on the ground.
    public void Stand(SKCanvas canvas, string name, float x, float foot, float width, float height)
    {
        using var picture = Picture(name);
        var content = Bounds(picture);
        float scale = Math.Min(width / content.Width, height / content.Height);
        float size = Math.Max(picture.Width, picture.Height) * scale, border = 3 + size * .014f, drop = size * .02f, room = size * .125f + 8;
        using var layer = SKSurface.Create(new SKImageInfo((int)(picture.Width * scale + 2 * room), (int)(picture.Height * scale + 2 * room)));
        var place = SKRect.Create(room, room, picture.Width * scale, picture.Height * scale);
        using var spread = SKImageFilter.CreateBlur(border, border);
        // Whatever the blurred outline covers at all becomes solid white.
        using var harden = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 16, -1.2f]);
        using var white = SKImageFilter.CreateColorFilter(harden, spread);
        using var cut = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, drop, drop, drop, Shade, white) };
        layer.Canvas.DrawImage(picture, place, Smooth, cut);
        layer.Canvas.DrawImage(picture, place, Smooth);
        canvas.DrawSurface(layer, x - room - content.MidX * scale, foot - room - content.Bottom * scale);
    }

    /// For the recipe of whatever shows them.
    public string Recipe(IEnumerable<string> names) => Sources.Of(names.Select(File));

    SKImage Picture(string name) => SKImage.FromEncodedData(File(name));

    byte[] File(string name)
    {
        var file = name.Split(':') switch { ["art", var own] => $"art/{own}.png", ["flag", var code] => $"flags/{code}.png", _ => $"icons/{name}.png" };
        return pictures.TryGetValue(file, out var bytes) ? bytes
            : throw new Fault($"There is no picture \"{name}\": content/pictures does not name it.");
    }

    /// Icons have different margins; things must stand on the ground, not float above it.
    static SKRectI Bounds(SKImage picture)
    {
        using var bitmap = SKBitmap.FromImage(picture);
        var pixels = bitmap.Pixels;
        int left = picture.Width, top = picture.Height, right = 0, bottom = 0;
        for (var i = 0; i < pixels.Length; i++)
        {
            if (pixels[i].Alpha < 128)
                continue;
            int x = i % picture.Width, y = i / picture.Width;
            left = Math.Min(left, x);
            right = Math.Max(right, x);
            top = Math.Min(top, y);
            bottom = Math.Max(bottom, y);
        }
        return new(left, top, right, bottom);
    }
}

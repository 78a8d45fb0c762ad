/*
 * Turns each city plan into pieces: a list picture, a banner, one picture for each landmark and
 * one for each local. A piece carries its recipe and a closure, and nothing is drawn until that
 * closure runs. Draw then opens a fresh surface, View or Room paints it from back to front, and
 * Stand sets the cut-out pictures on the ground. The drawings share only the dictionary of
 * finished pictures, which they just read, so several can run at once; it has to hold each picture
 * a city names before the first Make.
 */
namespace Workshop;

/// Composes the pictures of a city: sky, sun and hills behind die-cut landmarks, and a room for each local.
sealed class Places(IReadOnlyDictionary<string, byte[]> pictures)
{
    /// Raise it when places come out differently: they are then all drawn again.
    const int Edition = 2;

    static readonly SKColor Shade = new(20, 30, 70, 80);
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public IEnumerable<Piece> All(IEnumerable<CityPlan> cities) => cities.SelectMany(Of);

    IEnumerable<Piece> Of(CityPlan city)
    {
        var (sky, ground, icons) = (city.Scene.Sky, city.Scene.Ground, city.Scene.Icons);
        yield return Place(city, "list", 720, 432, sky, ground, icons);
        yield return Place(city, "banner", 960, 360, sky, ground, icons);
        foreach (var sight in city.Landmarks)
        {
            // The landmark leads and is left out of its company, so it does not appear twice: with
            // icons a, b, c and landmark b, the picture shows b, a, c.
            var others = icons.Where(it => it != sight.Picture).Take(2);
            yield return Place(city, $"landmark-{sight.No}", 720, 432, sky, ground, [sight.Picture, .. others]);
        }
        // Part of the recipe below, so changing the count redraws the rooms without a new Edition.
        int steps = city.Id == 1 ? 3 : 5;
        foreach (var local in city.Locals)
        {
            yield return new($"cities/{city.Id}/local-{local.No}.png", $"{local.Thing} {local.Color} {steps} {Painter.Edition} {Edition}",
                () => Draw(960, 480, canvas => Room(canvas, SKColor.Parse(local.Color), local.Thing, steps)));
        }
    }

    /// <summary>
    /// The recipe lists what varies between calls. Numbers inside View and its helpers are not in
    /// it, so changing one of them takes a higher Edition.
    /// </summary>
    Piece Place(CityPlan city, string name, int width, int height, string sky, string ground, string[] icons) =>
        new($"cities/{city.Id}/{name}.png", $"{width} {height} {sky} {ground} {string.Join(' ', icons)} {Painter.Edition} {Edition}",
            () => Draw(width, height, canvas => View(canvas, width, height, SKColor.Parse(sky), SKColor.Parse(ground), icons)));

    /// <summary>
    /// Needs at least one icon: the first stands large in the middle, the next two small at its
    /// sides, and further ones are ignored.
    /// </summary>
    void View(SKCanvas canvas, float width, float height, SKColor sky, SKColor ground, string[] icons)
    {
        float horizon = height * .7f;
        Fill(canvas, new(0, 0, width, height), sky, Mix(sky, SKColors.White, .62f));
        Sun(canvas, width * .8f, height * .26f, height * .115f);
        Cloud(canvas, width * .1f, height * .2f, height * .055f);
        Cloud(canvas, width * .6f, height * .12f, height * .04f);

        // The far hill takes on some of the sky's colour and some white, so that it looks distant
        // behind the near one.
        var far = Mix(Mix(ground, sky, .42f), SKColors.White, .1f);
        Hill(canvas, width, height, horizon - height * .05f, height * .13f, .72f, far);
        Hill(canvas, width, height, horizon + height * .06f, height * .1f, .2f, ground);

        // Sizes and distances follow the height alone, so a wide banner keeps its group together.
        // At 720 by 432 the small ones are centred at about 92 and 628, and the large one at 360.
        float foot = horizon + height * .19f, small = height * .36f, large = height * .72f, aside = height * .62f;
        if (icons.Length > 1) Stand(canvas, icons[1], width / 2 - aside, foot - height * .02f, small);
        if (icons.Length > 2) Stand(canvas, icons[2], width / 2 + aside, foot - height * .02f, small);
        // Drawn last and with its foot a little lower, so that it stands in front of the other
        // two.
        Stand(canvas, icons[0], width / 2, foot + height * .02f, large);
    }

    /// A papered wall and a floor; what the local is missing stands there, once for each step of help.
    void Room(SKCanvas canvas, SKColor color, string thing, int steps)
    {
        const float Width = 960, Height = 480, Floor = 384;
        var wall = Mix(color, SKColors.White, .5f);
        Fill(canvas, new(0, 0, Width, Floor), Mix(wall, SKColors.White, .15f), wall);
        using var stripe = Ink(SKColors.White.WithAlpha(60));
        for (float x = 0; x < Width; x += 80) canvas.DrawRect(x, 0, 40, Floor, stripe);
        Fill(canvas, new(0, Floor, Width, Height), Mix(color, new(0xFF6B4A3A), .38f), Mix(color, new(0xFF6B4A3A), .5f));
        using var board = Ink(SKColors.White.WithAlpha(90));
        canvas.DrawRect(0, Floor - 10, Width, 10, board);

        // The left third stays free for the local.
        float size = steps > 3 ? 136 : 200, step = size * .92f, first = Width * .63f - step * (steps - 1) / 2;
        // Five things of size 136 are centred from about 355 to 855, three of size 200 from about
        // 421 to 789. The step is shorter than the size, so neighbours may overlap slightly, and
        // alternating feet set them in a zigzag.
        for (int i = 0; i < steps; i++) Stand(canvas, thing, first + i * step, Floor + (i % 2 == 0 ? 22 : 46), size);
    }

    /// A picture cut out of card: white border, soft shadow, its lower edge on the ground.
    void Stand(SKCanvas canvas, string name, float x, float foot, float size)
    {
        using var picture = Picture(name);
        var content = Bounds(picture);
        // The longer side of the whole picture, margins included, becomes `size`.
        float scale = size / Math.Max(picture.Width, picture.Height), border = size * .026f, drop = size * .02f;
        // An eighth of the size stays free on each side, or the border and the shadow would be cut
        // off. For size 200 the layer measures 250 and the margin 25.
        using var layer = SKSurface.Create(new SKImageInfo((int)(size * 1.25f), (int)(size * 1.25f)));
        var place = SKRect.Create(size * .125f, size * .125f, picture.Width * scale, picture.Height * scale);
        using var spread = SKImageFilter.CreateBlur(border, border);
        // Makes each colour white and the alpha 16 * a - 1.2: below 0.075 it vanishes, from about
        // 0.14 it is solid. The soft rim that the blur spreads beyond the picture thus becomes a
        // firm white border.
        using var harden = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 16, -1.2f]);
        using var white = SKImageFilter.CreateColorFilter(harden, spread);
        using var cut = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, drop, drop, drop, Shade, white) };
        // This pass leaves only the white shape and its shadow, since the filter discards the
        // picture's colours; the next one puts the picture itself on top.
        layer.Canvas.DrawImage(picture, place, Smooth, cut);
        layer.Canvas.DrawImage(picture, place, Smooth);
        // Shifts the layer so that the visible part, not the image, is centred on x and ends at
        // the foot. With size 200, a 256 pixel square whose last solid row is 240 is scaled by
        // 0.78, so the layer starts 212.5 above the foot.
        canvas.DrawSurface(layer, x - size * .125f - content.MidX * scale, foot - size * .125f - content.Bottom * scale);
    }

    SKImage Picture(string name)
    {
        // "art:tent" becomes art/tent.png, "flag:xy" becomes flags/xy.png, and a name without a
        // known prefix is taken for an icon. The caller disposes the image.
        var file = name.Split(':') switch { ["art", var own] => $"art/{own}.png", ["flag", var code] => $"flags/{code}.png", _ => $"icons/{name}.png" };
        return pictures.TryGetValue(file, out var bytes) ? SKImage.FromEncodedData(bytes)
            : throw new Fault($"A city names the picture \"{name}\", but it is neither in content/pictures.json nor in art/drawings.");
    }

    /// Icons have different margins; things must stand on the ground, not float above it.
    static SKRectI Bounds(SKImage picture)
    {
        using var bitmap = SKBitmap.FromImage(picture);
        var pixels = bitmap.Pixels;
        // The edges start inside out, so the first solid pixel sets all four.
        int left = picture.Width, top = picture.Height, right = 0, bottom = 0;
        for (int i = 0; i < pixels.Length; i++)
        {
            // Faint pixels, such as soft shadows and smoothed edges, do not count as something to
            // stand on.
            if (pixels[i].Alpha < 128) continue;
            int x = i % picture.Width, y = i / picture.Width;
            (left, right) = (Math.Min(left, x), Math.Max(right, x));
            (top, bottom) = (Math.Min(top, y), Math.Max(bottom, y));
        }
        return new(left, top, right, bottom);
    }

    static void Sun(SKCanvas canvas, float x, float y, float radius)
    {
        using var glow = Ink(new(255, 244, 200, 70));
        using var disc = Ink(new(0xFFFFF0B8));
        canvas.DrawCircle(x, y, radius * 1.45f, glow);
        canvas.DrawCircle(x, y, radius, disc);
    }

    static void Cloud(SKCanvas canvas, float x, float y, float size)
    {
        using var white = Ink(SKColors.White.WithAlpha(215));
        using var builder = new SKPathBuilder();
        // All three shapes go into one path and are painted once; painted singly, the translucent
        // white would show brighter where they overlap.
        builder.AddRoundRect(new SKRoundRect(SKRect.Create(x, y, size * 4, size), size / 2));
        builder.AddCircle(x + size * 1.4f, y, size * .85f);
        builder.AddCircle(x + size * 2.6f, y + size * .1f, size * .65f);
        using var path = builder.Detach();
        canvas.DrawPath(path, white);
    }

    /// <summary>
    /// `line` is the height at both sides, `top` shifts the crest sideways: 0.72 puts it at about
    /// 57 percent of the width, 0.2 at about 28.
    /// </summary>
    static void Hill(SKCanvas canvas, float width, float height, float line, float rise, float top, SKColor color)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(0, line);
        // A cubic reaches three quarters of the way to control points of equal height, so 1.3
        // times the rise lifts the crest by 0.975 of it.
        builder.CubicTo(width * top * .5f, line - rise * 1.3f, width * (top + .1f), line - rise * 1.3f, width, line);
        builder.LineTo(width, height);
        builder.LineTo(0, height);
        builder.Close();
        using var path = builder.Detach();
        using var paint = Ink(color);
        paint.Shader = SKShader.CreateLinearGradient(new(0, line - rise), new(0, height), [Mix(color, SKColors.White, .22f), color], SKShaderTileMode.Clamp);
        canvas.DrawPath(path, paint);
    }

    static void Fill(SKCanvas canvas, SKRect area, SKColor from, SKColor to)
    {
        using var paint = Ink(from);
        paint.Shader = SKShader.CreateLinearGradient(new(0, area.Top), new(0, area.Bottom), [from, to], SKShaderTileMode.Clamp);
        canvas.DrawRect(area, paint);
    }

    static SKPaint Ink(SKColor color) => new() { Color = color, IsAntialias = true };

    /// <summary>
    /// Gives a at 0 and b at 1; t has to stay in that range, or a part could leave the range of a
    /// byte. Fractions are cut off, so 100 halfway to 255 is 177. The alpha of both is ignored and
    /// the result is opaque.
    /// </summary>
    static SKColor Mix(SKColor a, SKColor b, float t)
    {
        byte Part(byte from, byte to) => (byte)(from + (to - from) * t);
        return new(Part(a.Red, b.Red), Part(a.Green, b.Green), Part(a.Blue, b.Blue));
    }

    static byte[] Draw(int width, int height, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        draw(surface.Canvas);
        return Painter.Png(surface);
    }
}

/*
 * Draws the film's props, in code or from named pictures, and has `film.Paint` store each one at
 * once, handing back a `Sprite` that layers can show. Shapes are laid round 0, 0, the point about
 * which a prop turns and grows, so moving a shape also changes how it swings. Within a prop later
 * shapes cover earlier ones, so shadows and rims are drawn first. Cutouts are remembered and
 * shared; the other props are painted anew at each call, so a caller keeps the sprite it wants to
 * show more than once.
 */
namespace Workshop;

/// Paints what appears in the intro film, in the colours of the game's interface, copied from `Hues`.
sealed class FilmProps(Lottie film, IReadOnlyDictionary<string, byte[]> files)
{
    public static readonly SKColor Paper = new(0xFFFFFBF2), Edge = new(0xFFDFCBA4), Gold = new(0xFFFFC23D), Title = new(0xFFFF6B4A);
    public static readonly SKColor Play = new(0xFFFF8A2B), Go = new(0xFF3DBF68), Info = new(0xFF38A7E8), Event = new(0xFF8B6BF2);
    public static readonly SKColor Shade = new(20, 30, 70, 60);

    readonly Cutouts _cutouts = new(files);
    /// <summary>
    /// Standing belongs to the key because it moves the pivot: the same picture at the same size is
    /// another sprite when it turns round its middle.
    /// </summary>
    readonly Dictionary<(string, int, bool), Sprite> _cut = [];

    /// Turns round its foot.
    public Sprite Standing(string picture, int size) => Cutout(picture, size, standing: true);

    /// Turns round its middle.
    public Sprite Flying(string picture, int size) => Cutout(picture, size, standing: false);

    public Sprite Tile(SKColor color, string picture) => film.Paint(new(-100, -100, 100, 112), canvas =>
    {
        Box(canvas, new(-88, -72, 88, 104), 36, Shade);
        Box(canvas, new(-88, -80, 88, 96), 36, Edge);
        // Paper ends at 82, `Edge` at 96 and `Shade` at 104, so below the face a rim of 14 and a
        // shadow of 8 stay visible.
        Box(canvas, new(-88, -88, 88, 82), 36, Paper);
        Box(canvas, new(-76, -76, 76, 70), 26, color.Mix(SKColors.White, .45f));
        _cutouts.Stand(canvas, picture, 0, 48, 108, 102);
    });

    public Sprite Pawn() => film.Paint(new(-100, -270, 100, 40), canvas =>
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(-70, -10);
        builder.CubicTo(-66, -56, -28, -76, -24, -160);
        builder.LineTo(24, -160);
        builder.CubicTo(28, -76, 66, -56, 70, -10);
        builder.CubicTo(62, 22, -62, 22, -70, -10);
        builder.AddCircle(0, -196, 54);
        using var body = builder.Detach();
        using var border = Rim(SKColors.White, 20);
        // Half of the stroke of 20 lies inside the outline; the wood painted next hides that half
        // and leaves a border of 10.
        canvas.DrawPath(body, border);
        using var wood = Brush.Ink(Play);
        wood.Shader = SKShader.CreateLinearGradient(new(-60, 0), new(70, 0), [Play.Mix(SKColors.White, .25f), Play, Deep(Play)], SKShaderTileMode.Clamp);
        canvas.DrawPath(body, wood);
        Box(canvas, new(-40, -154, 40, -134), 10, Gold);
        canvas.Disc(-18, -214, 14, SKColors.White.WithAlpha(170));
    });

    public Sprite Cloud() => film.Paint(new(-170, -80, 170, 90), canvas =>
    {
        Box(canvas, new(-160, 0, 160, 80), 40, SKColors.White);
        canvas.Disc(-48, 0, 68, SKColors.White);
        canvas.Disc(48, 8, 52, SKColors.White);
    });

    public Sprite Ribbon() => film.Paint(new(-440, -110, 440, 150), canvas =>
    {
        foreach (var side in new[] { -1, 1 })
        {
            using var builder = new SKPathBuilder();
            // `side` mirrors the corners. The inner ends at 320 lie under the board, which reaches
            // 372 and is drawn later.
            builder.AddPoly([new(side * 320, -56), new(side * 434, -56), new(side * 396, 36), new(side * 434, 128), new(side * 320, 128)]);
            using var tail = builder.Detach();
            using var cloth = Brush.Ink(Deep(Title));
            canvas.DrawPath(tail, cloth);
        }
        Box(canvas, new(-372, -80, 372, 116), 26, Shade);
        Box(canvas, new(-372, -90, 372, 104), 26, Deep(Title));
        canvas.Board(new(-372, -100, 372, 92), 26, Title);
        using var stitches = Rim(SKColors.White.WithAlpha(130), 4);
        stitches.PathEffect = SKPathEffect.CreateDash([16, 14], 0);
        canvas.DrawLine(-340, -78, 340, -78, stitches);
        canvas.DrawLine(-340, 74, 340, 74, stitches);
    });

    /// Each letter with the place of its middle in the centred word.
    public IEnumerable<(Sprite Sprite, float X)> Letters(string word, int size)
    {
        using var face = SKTypeface.FromData(SKData.CreateCopy(files["fonts/baloo-2-latin-800.ttf"]));
        using var font = new SKFont(face, size);
        // Starts half the word to the left of 0. Two letters of 100 and 60 begin at -80 and have
        // their middles at -30 and 50.
        var left = -font.MeasureText(word) / 2;
        foreach (var letter in word.Select(char.ToString))
        {
            var width = font.MeasureText(letter);
            using var outline = font.GetTextPath(letter, new SKPoint(-width / 2, size * .3f));
            // `Paint` draws before it returns, while the outline still exists. The sprites are
            // made only as the caller runs through them, and a second run would paint them all
            // again.
            yield return (film.Paint(new(-size, -size, size, size), canvas => Letter(canvas, outline, size)), left + width / 2);
            left += width;
        }
    }

    static void Letter(SKCanvas canvas, SKPath outline, float size)
    {
        using var rim = Rim(Title.Mix(SKColors.Black, .38f), size * .13f);
        using var face = Brush.Ink(SKColors.White);
        canvas.Translate(0, size * .035f);
        canvas.DrawPath(outline, rim);
        canvas.Translate(0, -size * .035f);
        canvas.DrawPath(outline, face);
    }

    static SKColor Deep(SKColor color) => color.Mix(SKColors.Black, .22f);

    static SKPaint Rim(SKColor color, float width) =>
        new() { Color = color, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round };

    static void Box(SKCanvas canvas, SKRect area, float radius, SKColor color)
    {
        using var paint = Brush.Ink(color);
        canvas.DrawRoundRect(area, radius, radius, paint);
    }

    Sprite Cutout(string picture, int size, bool standing)
    {
        if (_cut.TryGetValue((picture, size, standing), out var known))
            return known;
        // A size of 160 gives a room of 24. Standing, the bounds run from -184 to 24 in height;
        // flying, the foot moves to 80 and they run from -104 to 104, which puts 0, 0 in the
        // middle.
        var foot = standing ? 0 : size / 2;
        var room = size / 10 + 8;
        var bounds = new SKRectI(-size / 2 - room, foot - size - room, size / 2 + room, foot + room);
        return _cut[(picture, size, standing)] = film.Paint(bounds, canvas => _cutouts.Stand(canvas, picture, 0, foot, size, size));
    }
}

/*
 * Draws a repeating texture of 512 by 512. `Draw` clears the canvas to the base colour, runs the
 * pattern found in `Known` or else strews the figure of that name, and lays threads on top if it
 * is woven. An instance lives for one drawing and holds the canvas, the colour and two paints, one
 * lighter and one darker. Opposite edges meet either because the periods divide `Size` or because
 * `Around` repeats what crosses an edge; a new pattern has to keep to one of these ways.
 */
namespace Workshop;

/// A square that joins itself on all sides. It stays within a few shades of one colour, so that the board is what one looks at.
sealed class Pattern : IDisposable
{
    /// As wide as three tiles of a board.
    public const int Size = 512;

    /// Icelandic jumpers are knitted like this. Each sign is a stitch.
    static readonly string[] Jumper =
    [
        "#...............", "................", "#.......#.......", "##.....###.....#", ".##...##.##...##", "..##.##...##.##.", "...###.....###..",
        "..##.##...##.##.", ".##...##.##...##", "##.....###.....#", "#.......#.......", "................", "....#.......#...", "................",
        "#.#.#.#.#.#.#.#.", ".#.#.#.#.#.#.#.#",
    ];

    /// <summary>
    /// A stripe of `Plaid` is the place in its period where it begins, its width, and 1 for lighter
    /// or -1 for darker. The periods and distances given to `Plaid` and `Lines` must divide 512, or
    /// the edges will not meet.
    /// </summary>
    static readonly Dictionary<string, Action<Pattern>> Known = new()
    {
        ["gingham"] = it => it.Plaid(128, (0, 64, 1), (94, 4, 1)),
        ["tartan"] = it => it.Plaid(256, (0, 96, -1), (24, 6, 1), (66, 6, 1), (170, 12, 1)),
        ["shuka"] = it => it.Plaid(256, (0, 22, -1), (34, 8, -1), (54, 22, -1), (150, 44, 1)),
        ["panels"] = it => it.Plaid(128, (0, 4, -1), (4, 2, 1)),
        ["herringbone"] = it => it.Lines(128, 32, 32, 11, 1, pointed: true),
        ["zigzag"] = it =>
        {
            it.Lines(128, 44, 128, 16, 1, pointed: true);
            it.Lines(128, 44, 128, 6, -1, pointed: true, from: 64);
        },
        ["promenade"] = it => it.Lines(256, 44, 128, 52, 1),
        ["swell"] = it =>
        {
            it.Lines(256, 22, 128, 20, 1);
            it.Lines(256, 22, 128, 5, -1, from: 64);
        },
        ["ripples"] = it => it.Ripples(),
        ["ice"] = it => it.Cracks(),
        ["scales"] = it => it.Scales(Size / 6f),
        ["mosaic"] = it => it.Mosaic(),
        ["lattice"] = it => it.Lattice(),
        ["hexagons"] = it => it.Hexagons(),
        ["craters"] = it => it.Craters(),
        ["jumper"] = it => it.Knit(Jumper),
    };

    static readonly Figure Ripple = new("M-20 1C-13-7-6-7 0-1C6 4 13 4 20-3C14 8 6 9-1 4C-7-1-13-2-20 1Z");

    /// What is strewn over a cloth or a soil, or falls through the air.
    static readonly Dictionary<string, Figure> Figures = new()
    {
        ["tulips"] = new("M0 6C-8 6-10-3-9-13C-6-11-4-9-3-6C-3-10-1-14 0-16C1-14 3-10 3-6C4-9 6-11 9-13C10-3 8 6 0 6Z"
            + "M-1 7H1V18H-1ZM-2 18C-8 16-10 11-11 5C-5 7-2 12-2 18ZM2 18C8 16 10 11 11 5C5 7 2 12 2 18Z"),
        ["blossoms"] = new("M0-4C-5-9-4-15 0-17C4-15 5-9 0-4ZM-1.5-20A1.5 1.5 0 1 0 1.5-20A1.5 1.5 0 1 0-1.5-20Z", Arms: 8),
        ["snowflakes"] = new("M-1 0V-18H1V0ZM-1-8L-6-13-7-11.5-1-5.5ZM1-8L6-13 7-11.5 1-5.5Z", Arms: 6),
        ["stars"] = new("M0-18C1.5-5 5-1.5 18 0C5 1.5 1.5 5 0 18C-1.5 5-5 1.5-18 0C-5-1.5-1.5-5 0-18Z"),
        ["leaves"] = new("M-1 17C-11 9-11-7-1-18ZM1 17C11 9 11-7 1-18Z"),
    };

    readonly SKCanvas _canvas;
    readonly SKColor _color;
    readonly SKPaint _light, _dark;

    Pattern(SKCanvas canvas, SKColor color)
    {
        _canvas = canvas;
        _color = color;
        _light = Brush.Ink(Shade(1));
        _dark = Brush.Ink(Shade(-1));
    }

    public static void Draw(SKCanvas canvas, string name, SKColor color, bool woven)
    {
        canvas.Clear(color);
        using var drawing = new Pattern(canvas, color);
        // A pattern wins over a figure of the same name; a name that is neither makes `FigureOf`
        // throw.
        if (Known.TryGetValue(name, out var pattern))
            pattern(drawing);
        else
            drawing.Strew(FigureOf(name));
        if (woven)
            drawing.Threads();
    }

    public static Figure FigureOf(string name) => Figures.TryGetValue(name, out var figure) ? figure
        : throw new Fault(
            $"content/looks.json names \"{name}\". There are {List(Figures.Keys)}, and as patterns also {List(Known.Keys)}.");

    static string List(IEnumerable<string> names) => string.Join(", ", names.Order());

    public void Dispose()
    {
        _light.Dispose();
        _dark.Dispose();
    }

    /// A very dark cloth needs larger steps than a bright one to show the same.
    SKColor Shade(float steps)
    {
        // At 200 a step is 15 and at 100 it is 10, but at 0 it is 30: below about 71 the second
        // term takes over. The clamp keeps the cast from wrapping round near black and white.
        byte Part(byte part) => (byte)Math.Clamp(part + steps * Math.Max(part * .05f + 5, 30 - part * .3f), 0, 255);
        return new(Part(_color.Red), Part(_color.Green), Part(_color.Blue));
    }

    SKPaint Ink(int shade) => shade > 0 ? _light : _dark;

    void Plaid(int period, params ReadOnlySpan<(float At, float Width, int Shade)> stripes)
    {
        foreach (var (at, width, shade) in stripes)
        {
            // Half transparent, so that stripes show stronger where they cross.
            using var paint = Brush.Ink(Shade(shade * 1.6f).WithAlpha(120));
            // The thin stripe of the gingham begins at 94, 222, 350 and 478 and ends at 482 at the
            // latest. One that ran past 512 would be cut off and not come in on the other side.
            for (float from = at; from < Size; from += period)
            {
                _canvas.DrawRect(from, 0, width, Size, paint);
                _canvas.DrawRect(0, from, Size, width, paint);
            }
        }
    }

    void Lines(float period, float swing, float apart, float thick, int shade, bool pointed = false, float from = 0)
    {
        using var builder = new SKPathBuilder();
        float step = pointed ? period / 2 : 8;
        // Starts two distances above the square and ends about two below, because lines outside it
        // can still swing into it.
        for (float y = from - apart * 2; y < Size + apart * 2; y += apart)
            for (float x = -period; x <= Size + period; x += step)
            {
                // Left of 0 the remainder is negative, hence `Math.Abs`. A pointed line steps by
                // half a period and so has only two places in it: at 0 the peak, as -1 is up, and
                // at .5 the valley.
                float at = x / period % 1, height = pointed ? Math.Abs(at) < .01f || Math.Abs(at) > .99f ? -1 : 1 : MathF.Sin(at * MathF.Tau);
                if (x == -period)
                    builder.MoveTo(x, y + height * swing / 2);
                else
                    builder.LineTo(x, y + height * swing / 2);
            }
        Stroke(builder, thick, shade);
    }

    void Scales(float radius)
    {
        using var ground = Brush.Ink(_color);
        using var arc = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = radius * .11f, Color = _light.Color };
        for (var row = -2; row < Size / radius * 2 + 3; row++)
            for (var i = -1; i < Size / radius / 2 + 2; i++)
            {
                // In row -1 the remainder is -1 and shifts the circles left instead of right,
                // which comes to the same, as they stand two radii apart. Each filled disc hides
                // the lower part of the row above, so the upper arcs remain as scales.
                float x = (i * 2 + row % 2) * radius, y = row * radius / 2;
                _canvas.DrawCircle(x, y, radius, ground);
                foreach (var ring in new[] { .93f, .62f, .31f })
                    _canvas.DrawCircle(x, y, radius * ring, arc);
            }
    }

    /// Octagons with small squares between them.
    void Mosaic()
    {
        const int Step = 128;
        Plaid(Step, (Step / 2 - 2, 4, -1));
        // Runs up to and including `Size`, so that a small square on the edge at 0 is drawn again
        // at 512 and each side shows one half of it.
        for (var x = 0; x <= Size; x += Step)
            for (var y = 0; y <= Size; y += Step)
            {
                Diamond(x + Step / 2, y + Step / 2, 34, _dark);
                Diamond(x + Step / 2, y + Step / 2, 27, _light);
                Diamond(x, y, 12, _light);
            }
    }

    /// Eight-pointed stars, and the crosses between them.
    void Lattice()
    {
        const int Step = 128;
        using var ground = Brush.Ink(_color);
        for (var x = 0; x <= Size; x += Step)
            for (var y = 0; y <= Size; y += Step)
            {
                Star(x, y, 58, _light);
                // The ground colour laid over the light star leaves only its outline. A reach of
                // 58 against a step of 128 keeps neighbouring stars 12 apart.
                Star(x, y, 50, ground);
                Star(x, y, 26, _dark);
            }

        void Star(float x, float y, float reach, SKPaint paint)
        {
            // Puts the corners of the upright square as far out as those of the diamond: a reach
            // of 58 gives a half side of 41, whose diagonal is 58 again.
            float half = reach * .7071f;
            Diamond(x, y, reach, paint);
            _canvas.DrawRect(x - half, y - half, half * 2, half * 2, paint);
        }
    }

    void Hexagons()
    {
        const float Wide = Size / 8f, High = Size / 10f;
        using var builder = new SKPathBuilder();
        for (var row = -1; row <= 10; row++)
            for (var i = -1; i <= 8; i++)
            {
                float x = (i + row % 2 * .5f) * Wide, y = row * High;
                // Only the left side and the two upper sides are drawn; the neighbours supply the
                // rest. The next row's peak, 51.2 - 17.1 = 34.1 below `y`, meets the foot of the
                // left side. Ten rows to the square, an even number, bring the shifted rows back
                // in step at the edge.
                builder.MoveTo(x, y + High * 2 / 3);
                builder.LineTo(x, y);
                builder.LineTo(x + Wide / 2, y - High / 3);
                builder.LineTo(x + Wide, y);
            }
        Stroke(builder, 4, 1);
    }

    void Craters()
    {
        // The fixed seed gives the same craters at every drawing. The values are picked outside
        // `Around`, so that the copies at opposite edges agree.
        var random = new Random(4);
        for (var i = 0; i < 60; i++)
        {
            // The fourth power keeps most craters small: .5 gives a radius of 7, and only a value
            // near 1 comes close to 39.
            float x = random.Next(Size), y = random.Next(Size), radius = 5 + 34 * MathF.Pow(random.NextSingle(), 4);
            Around(x, y, radius * 1.2f, (x, y) =>
            {
                _canvas.DrawCircle(x, y + radius * .14f, radius, _light);
                _canvas.DrawCircle(x, y, radius, _dark);
            });
        }
    }

    /// As wind or waves leave them in sand: short, and no two in one line.
    void Ripples()
    {
        const int Across = 128, Down = 64;
        var random = new Random(4);
        for (var row = 0; row < Size / Down; row++)
            for (var i = 0; i < Size / Across; i++)
            {
                float x = i * Across + row % 2 * Across / 2 + random.Next(-18, 18), y = row * Down + random.Next(-14, 14);
                float scale = 1.2f + random.NextSingle(), turn = random.Next(-7, 7);
                Around(x, y, 50, (x, y) =>
                {
                    Ripple.Draw(_canvas, x, y + 5, scale, turn, _light);
                    Ripple.Draw(_canvas, x, y, scale, turn, _dark);
                });
            }
    }

    void Cracks()
    {
        var random = new Random(11);
        for (var i = 0; i < 6; i++)
        {
            using var builder = new SKPathBuilder();
            Crack(builder, 0, 0, random.NextSingle() * MathF.Tau, 7);
            using var path = builder.Detach();
            // Two columns and three rows, each place shifted at random. A crack gets at most 7
            // steps of 35 away, or 245, so a reach of 260 catches whatever crosses an edge.
            Around(i % 2 * Size / 2 + random.Next(120), i / 2 * Size / 3 + random.Next(90), 260, (x, y) =>
            {
                foreach (var (aside, shade) in new[] { (3, 1f), (0, -1.6f) })
                {
                    using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 3, Color = Shade(shade) };
                    _canvas.Save();
                    _canvas.Translate(x, y + aside);
                    _canvas.DrawPath(path, line);
                    _canvas.Restore();
                }
            });
        }

        void Crack(SKPathBuilder builder, float x, float y, float heading, int length)
        {
            builder.MoveTo(x, y);
            for (var i = length; i > 0; i--)
            {
                float turned = heading + (random.NextSingle() - .5f) * 1.6f, step = 16 + random.Next(20);
                x += step * MathF.Cos(turned);
                y += step * MathF.Sin(turned);
                builder.LineTo(x, y);
                if (i % 3 != 0)
                    continue;
                // A crack of 7 branches at 6 and at 3, to one side with length 3 and to the other
                // with length 1. Lengths below 3 have no branch, which ends the recursion.
                Crack(builder, x, y, heading + (i % 2 == 0 ? .9f : -.9f), i / 2);
                // The branch left the pen at its own end, so it goes back before the crack runs
                // on.
                builder.MoveTo(x, y);
            }
        }
    }

    void Knit(string[] rows)
    {
        float wide = (float)Size / rows[0].Length, high = (float)Size / rows.Length;
        using var light = Brush.Ink(Shade(.6f));
        using var dark = Brush.Ink(Shade(-.6f));
        using var leg = SKPath.ParseSvgPathData("M0 .95C-.42 .75-.5 .2-.42-.12C-.1 .1 0 .45 0 .95Z");
        using var other = SKPath.ParseSvgPathData("M0 .95C.42 .75 .5 .2 .42-.12C.1 .1 0 .45 0 .95Z");
        // One row more at either end, taken from the opposite side: a stitch reaches .12 of a cell
        // above its row, so row 16, knitted as row 0, fills the last pixels before the edge. No
        // row may be shorter than the first.
        for (var row = -1; row <= rows.Length; row++)
            for (var i = 0; i < rows[0].Length; i++)
            {
                _canvas.Save();
                _canvas.Translate((i + .5f) * wide, row * high);
                _canvas.Scale(wide, high);
                var paint = rows[(row + rows.Length) % rows.Length][i] == '#' ? light : dark;
                _canvas.DrawPath(leg, paint);
                _canvas.DrawPath(other, paint);
                _canvas.Restore();
            }
    }

    /// Each turned another way, as on a printed cloth.
    void Strew(Figure figure)
    {
        const int Step = 128;
        for (var column = 0; column < Size / Step; column++)
            for (var row = 0; row < Size / Step; row++)
            {
                // Odd columns sit half a step lower than even ones, at 96 instead of 32 in each
                // step.
                float middle = column * Step + Step / 2, high = row * Step + (column % 2 == 0 ? Step / 4 : Step * 3 / 4);
                Around(middle, high, 40, (x, y) => figure.Draw(_canvas, x, y, 1.6f, (column + row * 3) * 90 + 20, _light));
                // The dot lies half a step below its figure; the remainder brings 480 + 64 = 544
                // back in at 32.
                Around(middle, (high + Step / 2) % Size, 6, (x, y) => _canvas.DrawCircle(x, y, 5, _dark));
            }
    }

    void Threads()
    {
        const int Thread = 4;
        using var paint = Brush.Ink(SKColors.Black.WithAlpha(7));
        // `x % 8` is 0 or 4, so every other column starts one thread lower, which gives a fine
        // chequerboard.
        for (var x = 0; x < Size; x += Thread)
            for (var y = x % (Thread * 2); y < Size; y += Thread * 2)
                _canvas.DrawRect(x, y, Thread, Thread, paint);
    }

    /// What crosses an edge comes in again on the other side.
    static void Around(float x, float y, float reach, Action<float, float> draw)
    {
        // With x at 10 and a reach of 40 the copy at 522 still touches the square and is drawn
        // too. `draw` can thus run more than once for one figure and must draw the same each time.
        for (var across = -1; across <= 1; across++)
            for (var down = -1; down <= 1; down++)
                if (x + across * Size is var left && y + down * Size is var top
                    && left > -reach && left < Size + reach && top > -reach && top < Size + reach)
                    draw(left, top);
    }

    void Diamond(float x, float y, float reach, SKPaint paint)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(x - reach, y);
        builder.LineTo(x, y - reach);
        builder.LineTo(x + reach, y);
        builder.LineTo(x, y + reach);
        builder.Close();
        using var path = builder.Detach();
        _canvas.DrawPath(path, paint);
    }

    void Stroke(SKPathBuilder builder, float width, int shade)
    {
        using var path = builder.Detach();
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = width, Color = Ink(shade).Color };
        _canvas.DrawPath(path, paint);
    }
}

/*
 * Turns each `LookPlan` into the pictures that its weave, soil and flake ask for. `Of` picks them
 * and hands each drawing, done by `Pattern` or `Air`, to `Draw`, which joins it with its path and
 * recipe in a `Piece`; the surface is made and painted only when the piece's delegate is called.
 */
namespace Workshop;

/// What is spread under and round a board. Only far places have a soil of their own, and with it a sky and something in the air.
static class Looks
{
    const int SkyWidth = 512, SkyHeight = 256, AirSize = 64;

    public static IEnumerable<Piece> All(IEnumerable<LookPlan> looks) => looks.SelectMany(Of);

    static IEnumerable<Piece> Of(LookPlan look)
    {
        if (look.Weave is { } weave)
            yield return Draw(look, "cloth", $"{weave} {look.Cloth}", Pattern.Size, Pattern.Size,
                canvas => Pattern.Draw(canvas, weave, SKColor.Parse(look.Cloth), woven: true));
        if (look.Soil is not { } soil)
            yield break;
        yield return Draw(look, "soil", $"{soil} {look.Ground[0]}", Pattern.Size, Pattern.Size,
            canvas => Pattern.Draw(canvas, soil, SKColor.Parse(look.Ground[0]), woven: false));
        // `Air.Sky` reads three colours, so a plan with a soil must give at least that many.
        // Without an aurora it gets null and paints the sun.
        yield return Draw(look, "sky", $"{string.Join(' ', look.Sky)} {look.Aurora}", SkyWidth, SkyHeight,
            canvas => Air.Sky(canvas, SkyWidth, SkyHeight, [.. look.Sky.Select(SKColor.Parse)], look.Aurora == null ? null : SKColor.Parse(look.Aurora)));
        yield return Draw(look, "fog", "fog", AirSize * 2, AirSize, canvas => Air.Fog(canvas, AirSize * 2, AirSize));
        // Unlike a weave or a soil, a flake must name a figure and not a pattern, or `FigureOf`
        // throws when it is drawn.
        if (look.Flake is { } flake)
            yield return Draw(look, "flake", $"{flake} {look.Water}", AirSize, AirSize,
                canvas => Air.Flake(canvas, AirSize, Pattern.FigureOf(flake), SKColor.Parse(look.Water)));
    }

    static Piece Draw(LookPlan look, string name, string recipe, int width, int height, Action<SKCanvas> draw) =>
        new($"looks/{look.Name}/{name}.png", $"{recipe} {width} {height} {Sources.Of("pictures")} {Sources.Of("places")} {Sources.Of("looks")}", () =>
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height));
            draw(surface.Canvas);
            return Painter.Png(surface);
        });
}

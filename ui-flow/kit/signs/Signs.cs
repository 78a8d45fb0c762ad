/*
 * Builds each sign from a few plain shapes placed around the point (x, y), with y growing
 * downwards. Every measure is a share of the given size or radius, so a sign keeps its proportions
 * at any scale. Nothing is kept between calls, but the order within a method counts, as later
 * shapes cover earlier ones.
 */
namespace Vistrel;

/// The small signs that mean the same everywhere: right, locked, a star.
public static class Signs
{
    public static void Check(this SKCanvas canvas, float x, float y, float size)
    {
        canvas.Disc(x, y, size / 2, SKColors.White);
        // Smaller than the white disc by 0.08 of the size all round, which leaves a white ring.
        canvas.Disc(x, y, size * 0.42f, Hues.Go);
        canvas.Stroke(SKColors.White, size * 0.11f, x - size * 0.19f, y, x - size * 0.06f, y + size * 0.14f);
        // Starts where the first stroke ends, at (-6, 14) from the middle for a size of 100, so
        // the two join into one tick.
        canvas.Stroke(SKColors.White, size * 0.11f, x - size * 0.06f, y + size * 0.14f, x + size * 0.19f, y - size * 0.12f);
    }

    public static void Lock(this SKCanvas canvas, float x, float y, float size, SKColor color)
    {
        // The lower end of this ring falls within the body drawn next, so only its arch stands out
        // above.
        canvas.Rim(SKRect.Create(x - size * 0.24f, y - size * 0.34f, size * 0.48f, size * 0.56f), size * 0.24f, color, size * 0.1f);
        canvas.Box(SKRect.Create(x - size * 0.33f, y - size * 0.08f, size * 0.66f, size * 0.5f), size * 0.12f, color);
        canvas.Disc(x, y + size * 0.17f, size * 0.075f, SKColors.White);
    }

    public static void Star(this SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i < 10; i++)
        {
            // Ten points 36 degrees apart, alternately outer and inner. Sine for x and minus
            // cosine for y put the first tip straight up.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
            var reach = i % 2 == 0 ? radius : radius * 0.52f;
            var point = new SKPoint(x + reach * sin, y - reach * cos);
            if (i == 0)
                builder.MoveTo(point);
            else
                builder.LineTo(point);
        }
        builder.Close();
        using var path = builder.Detach();
        canvas.DrawPath(path, Brush.Fill(color));
        // The line lies half outside the path, so the star comes out a little larger than
        // `radius`.
        canvas.DrawPath(path, Brush.Line(color, radius * 0.2f));
    }
}

/*
 * Adds filled shapes, strokes and a rounded clip to SKCanvas; whatever is drawn here takes its
 * paint from Fill or Line. Both set up one paint per thread again at every call. A paint they
 * return therefore holds its colour only until the next call of the same method on that thread:
 * draw with it at once, and neither keep nor dispose it.
 */
namespace Vistrel;

/// Simple shapes for views that draw themselves. Its paints are shared, so that drawing makes no new ones.
public static class Brush
{
    /// <summary>
    /// An initializer on a ThreadStatic field runs for one thread only, so Fill and Line make the
    /// paints on first use.
    /// </summary>
    [ThreadStatic] static SKPaint? _fill;
    [ThreadStatic] static SKPaint? _line;

    public static void Box(this SKCanvas canvas, SKRect area, float radius, SKColor color) => canvas.DrawRoundRect(area, radius, radius, Fill(color));

    /// <summary>
    /// The clip lasts until the canvas is restored, so the caller has to save before and restore
    /// after.
    /// </summary>
    public static void ClipBox(this SKCanvas canvas, SKRect area, float radius)
    {
        using var shape = new SKRoundRect(area, radius);
        canvas.ClipRoundRect(shape, antialias: true);
    }

    public static void Disc(this SKCanvas canvas, float x, float y, float radius, SKColor color) => canvas.DrawCircle(x, y, radius, Fill(color));

    /// A line along the inside of the area's edge.
    public static void Rim(this SKCanvas canvas, SKRect area, float radius, SKColor color, float width)
    {
        // A stroke lies half on each side of its path. With width 5 the path moves in by 2.5 and
        // the radius shrinks as much, so the line's outer edge meets the area's.
        area.Inflate(-width / 2, -width / 2);
        canvas.DrawRoundRect(area, radius - width / 2, radius - width / 2, Line(color, width));
    }

    public static void Stroke(this SKCanvas canvas, SKColor color, float width, float fromX, float fromY, float toX, float toY) =>
        canvas.DrawLine(fromX, fromY, toX, toY, Line(color, width));

    /// A cross of two slanting strokes, which reaches `arm` from its middle to each side.
    public static void Cross(this SKCanvas canvas, float x, float y, float arm, SKColor color, float width)
    {
        canvas.Stroke(color, width, x - arm, y - arm, x + arm, y + arm);
        canvas.Stroke(color, width, x + arm, y - arm, x - arm, y + arm);
    }

    /// <summary>
    /// Round caps add half the width at each end: arm 10 with width 4 reaches 12.
    /// </summary>
    public static void Plus(this SKCanvas canvas, float x, float y, float arm, SKColor color, float width)
    {
        canvas.Stroke(color, width, x - arm, y, x + arm, y);
        canvas.Stroke(color, width, x, y - arm, x, y + arm);
    }

    /// <summary>
    /// Needs at least one point, or points[0] throws. The outline closes itself, so the first point
    /// need not be repeated.
    /// </summary>
    public static void Shape(this SKCanvas canvas, SKColor color, params ReadOnlySpan<SKPoint> points)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(points[0]);
        foreach (var point in points[1..])
            builder.LineTo(point);
        builder.Close();
        using var path = builder.Detach();
        canvas.DrawPath(path, Fill(color));
    }

    public static SKPaint Fill(SKColor color)
    {
        _fill ??= new() { IsAntialias = true };
        _fill.Color = color;
        return _fill;
    }

    public static SKPaint Line(SKColor color, float width)
    {
        _line ??= new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        _line.Color = color;
        _line.StrokeWidth = width;
        return _line;
    }
}

namespace Engine;

/// The colour at a share, 0 to 1, of the straight way from a line's first point to its last.
public readonly record struct ColorStop(float At, SKColor Color);

/// A line through points, which count from the node's middle with y up. Its colours run straight from the first to the last, whatever lies between.
public sealed class Polyline : Node2D
{
    IReadOnlyList<Vector2> _points = [];
    IReadOnlyList<ColorStop> _gradient = [new(0, SKColors.White)];
    float _thickness = 8;

    public IReadOnlyList<Vector2> Points { get => _points; set => Paint(ref _points, value); }
    public IReadOnlyList<ColorStop> Gradient { get => _gradient; set => Paint(ref _gradient, value); }
    public float Thickness { get => _thickness; set => Paint(ref _thickness, value); }

    protected override void Draw(SKCanvas canvas)
    {
        if (_points.Count < 2 || _thickness <= 0)
            return;
        using var builder = new SKPathBuilder();
        builder.MoveTo(Place(_points[0]));
        foreach (var point in _points.Skip(1))
            builder.LineTo(Place(point));
        using var path = builder.Detach();
        using var colors = SKShader.CreateLinearGradient(
            Place(_points[0]), Place(_points[^1]), [.. _gradient.Select(stop => stop.Color)], [.. _gradient.Select(stop => stop.At)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = _thickness, Shader = colors };
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(path, paint);
    }

    SKPoint Place(Vector2 point) => new(Area.MidX + point.X, Area.MidY - point.Y);
}

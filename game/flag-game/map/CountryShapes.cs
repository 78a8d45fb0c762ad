namespace Wendlow;

/// The countries of the world as flat shapes, measured from the sheet's upper left corner.
public sealed class CountryShapes : IDisposable
{
    public static readonly Vector2 SheetSize = new(60 * Unit, 34 * Unit);

    /// Canvas units for one unit of the outlines, and where the sheet begins in those: in the Bering Strait, so that it cuts no land.
    const float Unit = 42, West = -28.119f, North = 22;

    static readonly SKColor[] Tones = [.. new[] { Hues.Gold, Hues.Play, Hues.Board, Hues.Event, Hues.Mythic }.Select(it => it.Pale(0.45f))];

    readonly MapOutlines _outlines = MapOutlines.Shipped();
    readonly Dictionary<SKColor, SKPath> _byMask = [];

    /// From the country's number in ISO 3166.
    public static SKColor MaskOf(int number) => new((byte)(number >> 8), (byte)number, 0);

    public SKPath? Of(SKColor mask)
    {
        if (mask == SKColors.White)
            return null;
        if (!_byMask.TryGetValue(mask, out var path))
            _byMask[mask] = path = PathOf(_outlines.Countries.Where(it => MaskOf(it.Number) == mask).SelectMany(it => it.Paths));
        return path;
    }

    public Picture Paint() => Picture.Drawn((int)SheetSize.X, (int)SheetSize.Y, canvas =>
    {
        Fill(_outlines.Shelf, SKColors.White.Fade(0.14f));
        Fill(_outlines.Shore, SKColors.White.Fade(0.2f));
        foreach (var country in _outlines.Countries)
        {
            using var path = PathOf(country.Paths);
            canvas.DrawPath(path, Brush.Line(Hues.Board.Deep(), 3));
            canvas.DrawPath(path, Brush.Fill(Tones[country.Color % Tones.Length]));
        }

        // The sea goes on beside the sheet, so its shallows fade towards both ends.
        void Fill(int[][] rings, SKColor color)
        {
            using var path = PathOf(rings);
            using var sides = SKShader.CreateLinearGradient(default, new(SheetSize.X, 0), [color.Fade(0), color, color, color.Fade(0)],
                [0, 0.04f, 0.96f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = sides };
            canvas.DrawPath(path, paint);
        }
    });

    public void Dispose()
    {
        foreach (var path in _byMask.Values)
            path.Dispose();
    }

    static SKPath PathOf(IEnumerable<int[]> rings)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        foreach (var ring in rings)
        {
            var points = ring.Chunk(2).Select(it => new SKPoint((it[0] / 1000f - West) * Unit, (North - it[1] / 1000f) * Unit)).ToArray();
            if (points.Any(point => point.X > 0))
                builder.AddPoly(points, close: true);
            // What lies west of the sheet comes in again at its other side, so close that no gap shows where the outlines end.
            if (points.Any(point => point.X < 0))
                builder.AddPoly([.. points.Select(point => point with { X = point.X + SheetSize.X - 1 })], close: true);
        }
        return builder.Detach();
    }
}

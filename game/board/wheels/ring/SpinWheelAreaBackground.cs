namespace Wendlow;

/// The ring of coloured sectors under the prizes. Sector 0 is at the top, the others follow to the left.
public sealed class SpinWheelAreaBackground : Node2D
{
    const int FewestSegments = 4;
    const float SeamWidth = 5, PinRadius = 9;

    public float Radius { get; set => Paint(ref field, value); } = 1000;
    public float InnerRadius { get; set => Paint(ref field, value); }

    /// In how many straight pieces the outer edge of a sector is drawn.
    public int TopVerts { get; set => Paint(ref field, Math.Max(1, value)); } = 4;

    public int Segments { get; set => Paint(ref field, Math.Max(FewestSegments, value)); } = FewestSegments;
    public IReadOnlyList<SKColor> Colors { get; set => Paint(ref field, value); } = [SKColors.Red, SKColors.Blue, SKColors.Lime, new(255, 235, 4)];

    /// Multiplies those colours, but not the custom ones.
    public SKColor Tint { get; set => Paint(ref field, value); } = SKColors.White;

    public IReadOnlyDictionary<int, SKColor> CustomColorSegments { get; set => Paint(ref field, value); } = new Dictionary<int, SKColor>();

    /// From the middle, y up. `t` runs from one edge of the slice (0) to the other (1); angles are radians.
    public static Vector2 GetPointInSlice(float t, float angle, float angleOffset, float r)
    {
        var (sin, cos) = MathF.SinCos(angleOffset + angle * (t - 0.5f));
        return new(-r * sin, r * cos);
    }

    public SKColor ColorOf(int sector)
    {
        if (CustomColorSegments.TryGetValue(sector, out var custom))
            return custom;
        var color = Colors[sector % Colors.Count];
        return new(Dyed(color.Red, Tint.Red), Dyed(color.Green, Tint.Green), Dyed(color.Blue, Tint.Blue), Dyed(color.Alpha, Tint.Alpha));

        static byte Dyed(byte part, byte by) => (byte)(part * by / 255);
    }

    protected override void Draw(SKCanvas canvas)
    {
        using var mesh = PopulateMesh();
        canvas.DrawVertices(mesh, SKBlendMode.Modulate, Brush.Fill(SKColors.White));

        // The edges of triangles are not smoothed, so lines lie over them.
        canvas.DrawCircle(Area.MidX, Area.MidY, Radius, Brush.Line(Hues.Paper, 2 * SeamWidth));
        for (var sector = 0; sector < Segments; sector++)
        {
            var pin = At(sector, 0, Radius);
            canvas.DrawLine(At(sector, 0, InnerRadius), pin, Brush.Line(Hues.Paper, SeamWidth));
            canvas.Disc(pin.X, pin.Y, PinRadius + SeamWidth, Hues.Paper);
            canvas.Disc(pin.X, pin.Y, PinRadius, Hues.Gold.Deep());
        }
    }

    SKVertices PopulateMesh()
    {
        List<SKPoint> points = [];
        List<SKColor> colors = [];
        List<int> corners = [];
        for (var sector = 0; sector < Segments; sector++)
        {
            var first = points.Count;
            points.Add(At(sector, 0, InnerRadius));
            points.Add(At(sector, 1, InnerRadius));
            for (var j = 0; j <= TopVerts; j++)
                points.Add(At(sector, (float)j / TopVerts, Radius));
            colors.AddRange(Enumerable.Repeat(ColorOf(sector), points.Count - first));
            corners.AddRange(first, first + 2, first + 1);
            for (var j = 0; j < TopVerts; j++)
                corners.AddRange(first + 2 + j, first + 3 + j, first + 1);
        }
        return SKVertices.CreateCopy(SKVertexMode.Triangles, [.. points], null, [.. colors], [.. corners.Select(corner => (ushort)corner)]);
    }

    SKPoint At(int sector, float t, float radius)
    {
        var step = MathF.Tau / Segments;
        var point = GetPointInSlice(t, step, sector * step, radius);
        return new(Area.MidX + point.X, Area.MidY - point.Y);
    }
}

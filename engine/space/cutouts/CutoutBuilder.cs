namespace Engine;

/// Prints pictures on card, cuts them out and stands them up. Without an `edge` of their own they get a round one.
public sealed class CutoutBuilder(Atlas atlas, EdgeCut? edge = null)
{
    public static readonly SKColor Paper = new(0xFFFBF5E9), Core = new(0xFFC79F6E);

    /// A die-cut that stands on its lower edge: white border, cut cardboard. A rim is a second, larger card behind it.
    /// What stands far away has a rougher outline and a plain edge. What would be wider than allowed becomes less high.
    public (MeshBuilder Body, float Width) CutOut(Drawing drawing, float height, float border = 0.045f, float thick = 0.065f, float density = 270,
        SKColor? rim = null, bool far = false, float widest = float.PositiveInfinity)
    {
        var cut = DieCut.Of(drawing, border * drawing.Height / (height - border * 2), far ? 0.16f : 0.055f);
        var scale = height / cut.Size.Y;
        var width = cut.Size.X * scale;
        if (width > widest * 1.001f)
            return CutOut(drawing, height * widest / width, border, thick, density, rim, far);
        var outline = cut.Outline.Each(p => new((p.X - (cut.Min.X + cut.Max.X) / 2) * scale, (cut.Max.Y - p.Y) * scale));
        var cell = atlas.Add(width * density, height * density, Paper, Printed(drawing.Draw)!, Printed(drawing.Glow));

        var lying = Sheet(outline, -thick / 2, thick / 2, 0.012f, far ? null : Core, p => cell.At(p.X / width + 0.5f, 1 - p.Y / height));
        if (rim is { } color)
            lying.Slab(outline.Grown(0.045f).Simpler(0.003f), -thick * 1.6f, -thick / 2, 0.01f, color, color, rings: 1);
        var standing = lying.Upright();
        standing.Foot(Shape.Rounded(width * 0.8f, thick, 0.01f), 0.3f);
        return (standing, width);

        Action<SKCanvas>? Printed(Action<SKCanvas>? draw) => draw == null ? null : canvas =>
        {
            canvas.Scale(scale * density);
            canvas.Translate(-cut.Min.X, -cut.Min.Y);
            draw(canvas);
        };
    }

    /// A picture with a white border and a soft shadow, in the middle of a square.
    public static void Sticker(SKCanvas canvas, Picture picture, float size, float fill = 0.82f)
    {
        var sticker = picture.At(size * fill * Math.Min(1, (float)picture.Width / picture.Height), dieCut: true);
        canvas.DrawImage(sticker, (size - sticker.Width) / 2, (size - sticker.Height) / 2, SKSamplingOptions.Default);
    }

    /// A flat card with a printed face; the drawing counts in pixels.
    public MeshBuilder Card(float width, float depth, float round, float thick, float density, SKColor paper, Action<SKCanvas> draw, int cornerSteps = 3)
    {
        var cell = atlas.Add(width * density, depth * density, paper, draw);
        return Sheet(Shape.Rounded(width, depth, round, cornerSteps), 0, thick, Math.Min(0.008f, thick * 0.25f), null,
            p => cell.At(p.X / width + 0.5f, 0.5f - p.Y / depth));
    }

    MeshBuilder Sheet(Shape outline, float low, float high, float round, SKColor? core, Func<Vector2, Vector2> print) => edge == null
        ? new MeshBuilder().Slab(outline, low, high, round, SKColors.White, Paper, core, print, rings: 1)
        : new MeshBuilder().Swept(outline, low, high, edge, SKColors.White, core ?? Paper, print);
}

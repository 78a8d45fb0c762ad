namespace Vistrel;

/// The table under full pages: the blue round the board, with faint tiles. What lies on it has the whole width of the window, and nothing below it gets a tap.
public sealed class Table : Spread
{
    // One for all pages. Painted at half size, and three canvases wide, since it is seen beside the canvas in wide windows.
    static readonly PerLoop<Picture> Printed = new(() => Picture.Drawn(1620, 1200, Paint));

    public Table() => Solid = true;

    protected override void Appeared() => Cover.NotePage(this);

    protected override void Disappeared()
    {
        Cover.NotePage(this);
        Camera.Hide(behind: this, false);
    }

    /// Not while it turns, with its neighbours beside it.
    protected override void LateUpdate() => Camera.Hide(behind: this, Math.Abs(Box.Center.X) < 1);

    protected override void Draw(SKCanvas canvas)
    {
        // No wider than the window, or it would cover the neighbours while the pages turn.
        var width = Canvas.WindowWidth / Scale.X;
        var scale = Math.Max(Math.Max(1, Area.Height / 2400), width / 3240);
        var part = SKRect.Create(810 - width / scale / 4, 0, width / scale / 2, 1200);
        var area = SKRect.Create(Area.MidX - width / 2, 0, width, 2400 * scale);
        canvas.DrawImage(Printed.Value.Face, part, area, new SKSamplingOptions(SKFilterMode.Linear), Brush.Fill(SKColors.White));
    }

    static void Paint(SKCanvas canvas)
    {
        canvas.Scale(0.5f);
        canvas.Translate(1080, 0);
        using var light = new SKPaint();
        light.Shader = SKShader.CreateRadialGradient(new(540, 700), 1400, [Hues.Hex(0x7FD3F2), Hues.Hex(0x3F9FDD), Hues.Hex(0x2B6FB8)],
            [0, 0.55f, 1], SKShaderTileMode.Clamp);
        canvas.DrawPaint(light);
        canvas.RotateDegrees(-14, 540, 960);
        for (var y = -6; y < 18; y++)
            for (var x = -9; x < 15; x++)
                if ((x + y) % 2 == 0)
                    canvas.Box(SKRect.Create(x * 200, y * 200, 176, 176), 44, SKColors.White.Fade(0.05f));
    }
}

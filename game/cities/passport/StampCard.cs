namespace Wendlow;

/// The paper of a stamp, with holes along its edges.
sealed class StampCard : Node2D
{
    const float Pitch = 26, Hole = 7, Lift = 6;

    public SKColor Tone { get; set => Paint(ref field, value); } = Hues.Paper;

    protected override void Draw(SKCanvas canvas)
    {
        using var outline = new SKPathBuilder();
        outline.FillType = SKPathFillType.EvenOdd;
        outline.AddRect(Area);
        var holes = Math.Max(1, MathF.Round(Area.Width / Pitch));
        for (var i = 0; i < holes; i++)
        {
            var at = (i + 0.5f) / holes;
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(at, 0), (at, 1), (0, at), (1, at)])
                outline.AddCircle(x * Area.Width, y * Area.Height, Hole);
        }
        using var paper = outline.Detach();
        canvas.Save();
        canvas.Translate(0, Lift);
        canvas.ClipRect(Area);
        canvas.DrawPath(paper, Brush.Fill(Hues.Shadow.Fade(0.16f)));
        canvas.Restore();
        canvas.Save();
        canvas.ClipRect(Area);
        canvas.DrawPath(paper, Brush.Fill(Tone));
        canvas.Restore();
    }
}

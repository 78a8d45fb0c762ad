namespace Olvix;

/// Shows a symmetric picture of which only the left half was drawn. Partly filled it is not mirrored, but shows that half as any image does.
public sealed class MirroredImage : Image
{
    protected override void Draw(SKCanvas canvas)
    {
        if (Fill < 1)
        {
            base.Draw(canvas);
            return;
        }
        DrawHalf(canvas, 1);
        DrawHalf(canvas, -1);
    }

    /// Squeezes what an image would show into one half, with its right edge in the middle.
    void DrawHalf(SKCanvas canvas, float side)
    {
        // The halves overlap by a pixel, or a hairline shows between them.
        var seam = 0.5f / Canvas.Scale;
        var count = canvas.Save();
        canvas.Translate(Area.MidX + side * seam, 0);
        canvas.Scale(side / 2, 1);
        canvas.Translate(-RightEdge(), 0);
        base.Draw(canvas);
        canvas.RestoreToCount(count);
    }

    float RightEdge() => Fit == Fit.Inside && Slice == default && Picture is { } picture
        ? Area.MidX + Math.Min(Area.Width, Area.Height * picture.Width / picture.Height) / 2
        : Area.Width;
}

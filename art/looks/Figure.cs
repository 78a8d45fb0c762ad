namespace Workshop;

/// A small drawing round 0, 0, some forty units wide. With several arms it is one of them.
sealed record Figure(string Outline, int Arms = 1)
{
    public void Draw(SKCanvas canvas, float x, float y, float scale, float turn, SKPaint paint)
    {
        using var path = SKPath.ParseSvgPathData(Outline);
        for (var arm = 0; arm < Arms; arm++)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(turn + arm * 360f / Arms);
            canvas.Scale(scale);
            canvas.DrawPath(path, paint);
            canvas.Restore();
        }
    }
}

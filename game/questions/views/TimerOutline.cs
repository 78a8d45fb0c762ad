namespace Wendlow;

/// The time that has gone by, along the edge of a card. Like the hand of a clock it begins at noon.
public sealed class TimerOutline(float radius, float lip) : Node2D
{
    const float EdgeWidth = 14;

    /// 0 to 1.
    public float Fill { get; set => Paint(ref field, value); }

    public SKColor Color { get; set => Paint(ref field, value); }

    protected override void Draw(SKCanvas canvas)
    {
        if (Fill <= 0)
            return;
        canvas.Save();
        if (Fill < 1)
            ClipToFill(canvas);
        canvas.Rim(Area with { Bottom = Area.Bottom - lip }, radius, Color, EdgeWidth);
        canvas.Restore();
    }

    void ClipToFill(SKCanvas canvas)
    {
        using var builder = new SKPathBuilder();
        var reach = Area.Width + Area.Height;
        builder.MoveTo(Area.MidX, Area.MidY);
        builder.ArcTo(new(Area.MidX - reach, Area.MidY - reach, Area.MidX + reach, Area.MidY + reach), -90, 360 * Fill, false);
        builder.Close();
        using var wedge = builder.Detach();
        canvas.ClipPath(wedge, SKClipOperation.Intersect, true);
    }
}

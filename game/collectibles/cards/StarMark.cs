namespace Wendlow;

/// One of the stars that tell how rare something is.
public sealed class StarMark : Node2D
{
    public const float Side = 24;

    readonly SKColor _tone;

    public StarMark(SKColor tone)
    {
        _tone = tone;
        Size = new(Side);
    }

    protected override void Draw(SKCanvas canvas) => canvas.Star(Area.MidX, Area.MidY, Area.Width * 0.46f, _tone);
}

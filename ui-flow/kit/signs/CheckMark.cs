namespace Vistrel;

/// Says that something is done or chosen.
public sealed class CheckMark : Node2D
{
    public CheckMark() => Size = new(64);

    protected override void Draw(SKCanvas canvas) => canvas.Check(Area.MidX, Area.MidY, Area.Width);
}

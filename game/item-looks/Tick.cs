namespace Wendlow;

/// Says that something has been reached or taken.
sealed class Tick : Node2D
{
    protected override void Draw(SKCanvas canvas) => canvas.Check(Area.MidX, Area.MidY, Area.Width);
}

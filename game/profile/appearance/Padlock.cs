namespace Wendlow;

/// Marks what the player cannot have or change.
sealed class Padlock : Node2D
{
    public Padlock() => Size = new(68);

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2, Hues.Night);
        canvas.Lock(Area.MidX, Area.MidY, Area.Width * 0.55f, Hues.Paper);
    }
}

namespace Wendlow;

/// Says that a reward is not open yet.
public sealed class PadLock : Node2D
{
    public PadLock()
    {
        Size = new(64);
        Touchable = false;
    }

    /// On a white disc, for grounds of any colour.
    public bool OnDisc { get; init; }

    protected override void Draw(SKCanvas canvas)
    {
        if (OnDisc)
            canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2, SKColors.White);
        canvas.Lock(Area.MidX, Area.MidY - 2, Area.Width * (OnDisc ? 0.66f : 0.9f), OnDisc ? Hues.Quiet : Hues.Quiet.Fade(0.55f));
    }
}

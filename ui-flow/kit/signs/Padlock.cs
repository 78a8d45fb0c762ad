namespace Vistrel;

/// Says that something is not open yet, or cannot be changed.
public sealed class Padlock : Node2D
{
    public Padlock()
    {
        Size = new(64);
        Touchable = false;
    }

    /// Without a disc it needs a quiet ground.
    public SKColor? Disc { get; init; } = SKColors.White;
    public SKColor Tone { get; init; } = Hues.Quiet;

    protected override void Draw(SKCanvas canvas)
    {
        if (Disc is { } disc)
            canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2, disc);
        canvas.Lock(Area.MidX, Area.MidY, Area.Width * (Disc == null ? 0.9f : 0.62f), Tone);
    }
}

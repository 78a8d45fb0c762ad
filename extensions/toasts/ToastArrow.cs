namespace Olvix;

/// Leads from a dark box to the point that it is about. Its tip lies on its anchor.
sealed class ToastArrow : Node2D
{
    public const float Length = 20;

    /// It reaches into the box, so that no seam shows beside a round corner.
    const float Overlap = 8;

    readonly bool _up;

    public ToastArrow(bool up)
    {
        _up = up;
        Anchor = up ? Anchor.Top : Anchor.Bottom;
        Size = new(52, Length + Overlap);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var tip = _up ? 0 : Area.Height;
        var foot = Area.Height - tip;
        canvas.Shape(Hues.Night, new(0, foot), new(Area.MidX, tip), new(Area.Width, foot));
    }
}

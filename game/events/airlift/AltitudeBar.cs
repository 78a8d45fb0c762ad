namespace Wendlow;

/// An upright scale that fills from below. Its children hang at their heights on it.
public sealed class AltitudeBar : Node2D
{
    public float Value { get; set => Paint(ref field, Math.Clamp(value, 0, 1)); }

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Box(Area, Area.Width / 2, Hues.Night.Fade(0.5f));
        var track = SKRect.Inflate(Area, -4, -4);
        canvas.Box(track with { Top = track.Bottom - Math.Max(track.Width, track.Height * Value) }, track.Width / 2, Hues.Gold);
    }
}

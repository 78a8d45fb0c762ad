/*
 * Paints a round glow with rays over it. TintTo moves two colours that Draw mixes into a gradient,
 * while Shine touches the rays alone, so the two can run at once.
 */
namespace Wendlow;

/// The coloured light behind a prize: one colour in its heart, another round it, and rays that turn.
public sealed class RevealGround : Node2D
{
    const float Radius = 1000, TintSeconds = 0.3f;

    readonly Rays _rays = new() { Anchor = Anchor.Center, Size = new(1500), Tone = Hues.Paper, Alpha = 0.6f };
    Tween? _inner, _outer;

    public RevealGround() => Children = [_rays];

    public SKColor BackgroundColor1 { get; private set => Paint(ref field, value); } = Hues.Night;
    public SKColor BackgroundColor2 { get; private set => Paint(ref field, value); } = Hues.Night;

    public void TintTo(SKColor inner, SKColor? outer = null)
    {
        // Two tweens on one colour would overwrite each other. The new ones start from the colour
        // reached so far, so a tint cut short does not jump.
        _inner?.Stop();
        _outer?.Stop();
        _inner = this.ColorTo(BackgroundColor1, inner, TintSeconds, color => BackgroundColor1 = color);
        _outer = this.ColorTo(BackgroundColor2, outer ?? inner, TintSeconds, color => BackgroundColor2 = color);
    }

    /// <summary>
    /// The rays leap to 1.35 times their size at full strength, then settle at scale 1 and alpha
    /// 0.6, the values they began with, so it can be repeated.
    /// </summary>
    public void Shine() => _rays.Play(new Clip("Shine", 0.6f)
        .Track(0, 0.6f, size => _rays.Scale = new(size), 1.35f, 1, Ease.OutCubic)
        .Track(0, 0.6f, alpha => _rays.Alpha = alpha, 1, 0.6f));

    protected override void Draw(SKCanvas canvas)
    {
        // The middle colour sits at 0.55 × 1000 = 550 from the centre, and the last fades out at
        // the radius, so the circle shows no rim.
        SKColor[] colors = [BackgroundColor1.Fade(0.9f), BackgroundColor2.Deep(0.55f).Fade(0.7f), BackgroundColor2.Deep(0.3f).Fade(0)];
        using var shader = SKShader.CreateRadialGradient(new(Area.MidX, Area.MidY), Radius, colors, [0, 0.55f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawCircle(Area.MidX, Area.MidY, Radius, paint);
    }
}

/*
 * Paints a wheel of fading beams into a picture once, then turns the whole node each frame. A new
 * tone or size drops the picture, and the next `Draw` makes another.
 */
namespace Vistrel;

/// Light that turns slowly behind something won.
public sealed class Rays : Node2D
{
    const float DegreesASecond = 12;

    SKColor _tone = Hues.Gold;
    Picture? _picture;

    public SKColor Tone
    {
        get => _tone;
        set
        {
            Paint(ref _tone, value);
            // The tone is baked into the picture, so the old one can't be kept.
            _picture = null;
        }
    }

    /// <summary>
    /// A full turn takes 30 seconds. The remainder is taken before the cast to float, so long
    /// running times cost no precision.
    /// </summary>
    protected override void Update() => Angle = (float)(-Game.Time * DegreesASecond % 360);

    protected override void Resized() => _picture = null;

    protected override void Draw(SKCanvas canvas)
    {
        // The gradient is busy work, so it is painted once and only turned.
        _picture ??= Picture.Drawn(512, 512, Paint);
        canvas.DrawImage(_picture.Face, Area, new SKSamplingOptions(SKFilterMode.Linear), Brush.Fill(SKColors.White));
    }

    void Paint(SKCanvas canvas)
    {
        const float Radius = 256, Count = 14;
        var all = new SKRect(0, 0, 2 * Radius, 2 * Radius);
        using var light = new SKPaint { IsAntialias = true };
        light.Shader = SKShader.CreateRadialGradient(new(Radius, Radius), Radius, [_tone.Pale(0.6f).Fade(0.75f), _tone.Fade(0.3f), _tone.Fade(0)],
            [0, 0.5f, 1], SKShaderTileMode.Clamp);
        // `Count` is a float, so the division keeps its fraction: beams start 25.7 degrees apart
        // and are 12.9 wide, with equal gaps.
        for (var i = 0; i < Count; i++)
            canvas.DrawArc(all, i * 360 / Count, 180 / Count, true, light);
        // Lays the same gradient over everything, so the gaps glow faintly too.
        canvas.DrawCircle(Radius, Radius, Radius, light);
    }
}

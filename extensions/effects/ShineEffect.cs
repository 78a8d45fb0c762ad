/*
 * Moves a slanted band of white light over the children by running `_way` from 0 to 1; the base
 * class makes a layer only strictly between the two.
 */
namespace Olvix;

/// Lets a shine cross its children again and again, to show that something can be had.
public sealed class ShineEffect : EffectLayer
{
    const float CrossingSeconds = 0.6f, RoundSeconds = 4, Breadth = 110;

    static readonly SKColor[] Light = [SKColors.White.Fade(0), SKColors.White.Fade(0.65f), SKColors.White.Fade(0)];

    Tween? _playing;
    float _way;

    protected override bool HasEffect => _way is > 0 and < 1;

    public void Play()
    {
        Stop();
        // The tween climbs evenly to 4 / 0.6, about 6.67, in 4 seconds. Cut off at 1, `_way`
        // crosses in 0.6 seconds and then rests for 3.4.
        _playing = new Tween(this, 0, RoundSeconds / CrossingSeconds, RoundSeconds, way => Paint(ref _way, Math.Min(1, way)), Ease.Linear).Loop();
    }

    public void Stop()
    {
        _playing?.Stop();
        Paint(ref _way, 0);
    }

    protected override void Coat(SKCanvas canvas)
    {
        const float Slant = 0.4f;
        var left = Calc.Mix(-Breadth * 1.2f, Area.Width + Area.Height * Slant, _way);
        using var band = SKShader.CreateLinearGradient(new(left, 0), new(left + Breadth, Breadth * Slant), Light, SKShaderTileMode.Clamp);
        // This blend lights only what the children have painted, not the empty space around them.
        using var paint = new SKPaint { Shader = band, BlendMode = SKBlendMode.SrcATop };
        canvas.DrawPaint(paint);
    }
}

namespace Olvix;

/// Multiplies its children with colours that run from top to bottom.
public sealed class GradientEffect : EffectLayer
{
    public SKColor[] Gradient { get; set => Paint(ref field, value); } = [];

    protected override bool HasEffect => Gradient.Length > 0;

    protected override void Coat(SKCanvas canvas)
    {
        using var colors = SKShader.CreateLinearGradient(new(0, 0), new(0, Area.Height), Gradient, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = colors, BlendMode = SKBlendMode.Modulate };
        canvas.DrawPaint(paint);
    }
}

namespace Olvix;

/// Shows its children grey, flooded with a colour, or blurred: what is locked, struck, or not known yet. Each factor runs from 0 to 1.
public sealed class UIEffect : EffectLayer
{
    const float MostBlur = 16;

    /// How grey they are.
    public float EffectFactor { get; set => Paint(ref field, value); }

    public SKColor Color { get; set => Paint(ref field, value); } = SKColors.White;
    public float ColorFactor { get; set => Paint(ref field, value); }
    public float BlurFactor { get; set => Paint(ref field, value); }

    protected override bool HasEffect => EffectFactor > 0 || ColorFactor > 0 || BlurFactor > 0;

    protected override void Filter(SKPaint paint)
    {
        var grey = new Vector3(0.3f, 0.59f, 0.11f) * EffectFactor;
        var own = 1 - EffectFactor;
        using var greying = SKColorFilter.CreateColorMatrix(
        [
            grey.X + own, grey.Y, grey.Z, 0, 0,
            grey.X, grey.Y + own, grey.Z, 0, 0,
            grey.X, grey.Y, grey.Z + own, 0, 0,
            0, 0, 0, 1, 0,
        ]);
        using var blur = BlurFactor > 0 ? SKImageFilter.CreateBlur(BlurFactor * MostBlur, BlurFactor * MostBlur) : null;
        paint.ColorFilter = greying;
        paint.ImageFilter = blur;
    }

    protected override void Coat(SKCanvas canvas) => canvas.DrawColor(Color.GetWithAlpha(ColorFactor), SKBlendMode.SrcATop);
}

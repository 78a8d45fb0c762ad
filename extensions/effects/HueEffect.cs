namespace Olvix;

/// Shows its children in other colours of the same brightness.
public sealed class HueEffect : EffectLayer
{
    /// How far they are turned round the colour wheel; 1 is all the way.
    public float Hue { get; set => Paint(ref field, value); }

    protected override bool HasEffect => Hue != 0;

    protected override void Filter(SKPaint paint)
    {
        // Hues lie round the axis of the greys.
        var turn = Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(Vector3.One), Hue * MathF.Tau);
        using var filter = SKColorFilter.CreateColorMatrix(
        [
            turn.M11, turn.M21, turn.M31, 0, 0,
            turn.M12, turn.M22, turn.M32, 0, 0,
            turn.M13, turn.M23, turn.M33, 0, 0,
            0, 0, 0, 1, 0,
        ]);
        paint.ColorFilter = filter;
    }
}

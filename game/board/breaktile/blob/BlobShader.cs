namespace Wendlow;

/// Smooths a blob's mask along a cubic B-spline, and draws what is more than half covered.
static class BlobShader
{
    const string FillTex = "_FillTex", LookupTex = "_BicubicLookupTex", Texel = "e", SourceSize = "size_source";
    const int Steps = 128;

    static readonly Lazy<SKImage> Lookup = new(MakeLookup);

    // Two linear fetches an axis stand for the four taps of the spline; the table says where they lie and how they share.
    static readonly Lazy<SKRuntimeEffect> Effect = new(() => SKRuntimeEffect.CreateShader("""
        uniform shader mask;
        uniform shader table;
        uniform float4 texel;
        uniform float4 size;
        uniform float4 color;

        float cover(float2 at) { return dot(float4(mask.eval(at * size.xy)), float4(0.25)); }

        half4 main(float2 place) {
            float2 at = place + 0.5 * texel.xw;
            float2 steps = fract(place * size.xy) * 127 + 0.5;
            float3 across = table.eval(float2(steps.x, 0.5)).rgb;
            float3 up = table.eval(float2(steps.y, 0.5)).rgb;
            float2 left = at - across.x * texel.xy;
            float2 right = at + across.y * texel.xy;
            float below = mix(cover(right - up.x * texel.zw), cover(left - up.x * texel.zw), across.z);
            float above = mix(cover(right + up.y * texel.zw), cover(left + up.y * texel.zw), across.z);
            float height = mix(above, below, up.z);
            float3 lit = color.rgb * mix(0.76, 1, smoothstep(0.66, 0.72, height));
            return half4(half3(lit), 1) * color.a * smoothstep(0.47, 0.53, height);
        }
        """, out var errors) ?? throw new InvalidOperationException(errors));

    public static void Describe(BlobMask mask, Dictionary<string, object> values)
    {
        values[FillTex] = mask;
        values[LookupTex] = Lookup.Value;
        values[Texel] = new float[] { 1f / mask.Width, 0, 0, 1f / mask.Height };
        values[SourceSize] = new float[] { mask.Width, mask.Height, 0, 0 };
    }

    public static void Draw(SKCanvas canvas, SKRect area, Dictionary<string, object> values, SKColor color)
    {
        using var image = ((BlobMask)values[FillTex]).ToImage();
        using var mask = image.ToRawShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, new SKSamplingOptions(SKFilterMode.Linear));
        using var table = ((SKImage)values[LookupTex]).ToRawShader(SKShaderTileMode.Repeat, SKShaderTileMode.Clamp);
        using var uniforms = new SKRuntimeEffectUniforms(Effect.Value)
        {
            ["texel"] = (float[])values[Texel],
            ["size"] = (float[])values[SourceSize],
            ["color"] = (SKColorF)color,
        };
        // The mask's rows run upwards.
        var upright = SKMatrix.CreateScaleTranslation(area.Width, -area.Height, area.Left, area.Bottom);
        using var shader = Effect.Value.ToShader(uniforms, new(Effect.Value) { ["mask"] = mask, ["table"] = table }, upright);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(area, paint);
    }

    static SKImage MakeLookup()
    {
        var pixels = Enumerable.Range(0, Steps).SelectMany(step =>
        {
            var a = step / (Steps - 1f);
            var w0 = MathF.Pow(1 - a, 3) / 6;
            var w1 = (3 * a * a * a - 6 * a * a + 4) / 6;
            var w2 = (-3 * a * a * a + 3 * a * a + 3 * a + 1) / 6;
            var w3 = a * a * a / 6;
            return new[] { 1 + a - w1 / (w0 + w1), 1 - a + w3 / (w2 + w3), w0 + w1, 1 };
        });
        byte[] bytes = [.. pixels.Select(part => (byte)MathF.Round(255 * part))];
        return SKImage.FromPixelCopy(new(Steps, 1, SKColorType.Rgba8888, SKAlphaType.Opaque), bytes);
    }
}

namespace Wendlow;

/// The light round a country whose flag has just landed.
public sealed class GlowMaterial
{
    /// Its strength, 0 to 1.
    public float Lerp { get; set; }
    public float Edge1 { get; set; }
    public float Edge2 { get; set; }
    public float Size { get; set; }
    public SKColor Color { get; set; }
    public SKColor MaskColor { get; set; }
    public Vector2 GlowCenterUV { get; set; }
}

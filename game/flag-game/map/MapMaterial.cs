namespace Wendlow;

/// How the countries of the flag game's map are lit. A country is named by its mask colour; white names none.
public sealed class MapMaterial
{
    /// The last slot holds no country, but the colour of the sea.
    public const int OceanSlot = 15;

    public SKColor ActiveMask { get; set; } = SKColors.White;
    public float ActiveMaskVisibility { get; set; }
    public SKColor ActiveColor { get; set; }
    public SKColor[] CompletedMasks { get; } = new SKColor[OceanSlot + 1];
}

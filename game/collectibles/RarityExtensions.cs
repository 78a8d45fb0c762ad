namespace Wendlow;

/// The colours of the rarities.
public static class RarityExtensions
{
    static readonly SKColor[] Tones = [Hues.Common, Hues.Rare, Hues.Epic, Hues.Mythic, Hues.Legendary];

    public static SKColor Tone(this Rarity rarity) => Tones[(int)rarity];
}

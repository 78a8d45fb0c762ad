namespace Wendlow;

/// What a player's look is made of. Players store positions in both lists: only ever append.
public sealed class TrailmoorProfileCosmeticConfig
{
    public CosmeticItemConfigs ProfileIconsCosmetics { get; set; } = null!;
    public IReadOnlyList<SKColor> ProfileColors { get; set; } = [];

    /// The first one for a position that does not exist.
    public SKColor GetColor(int index)
    {
        if (index >= 0 && index < ProfileColors.Count)
            return ProfileColors[index];
        Log.Error($"Invalid color index: {index}");
        return ProfileColors.FirstOrDefault(SKColors.Magenta);
    }
}

namespace Wendlow;

/// How fast dice grow back, if the service wants it otherwise than the game.
public sealed class DiceSettings
{
    public int MaxAmount { get; set; }
    public int MinutesPerGain { get; set; }
    public int UnitsPerGain { get; set; }

    public RechargableConfig GetOverrideConfig() => new() { MaxAmount = MaxAmount, MinutesPerUnit = MinutesPerGain, UnitsPerGain = UnitsPerGain };
}

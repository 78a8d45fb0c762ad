namespace Wendlow;

/// How fast dice grow back. The service sends it at each start.
public sealed class DiceSettings
{
    public int MaxAmount { get; set; }
    public int MinutesPerGain { get; set; }
    public int UnitsPerGain { get; set; }

    public RechargableConfig GetOverrideConfig() => new() { MaxAmount = MaxAmount, MinutesPerUnit = MinutesPerGain, UnitsPerGain = UnitsPerGain };
}

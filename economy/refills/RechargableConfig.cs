namespace Tallymar;

/// How a balance grows back. The names are those of the service's settings.
public sealed record RechargableConfig
{
    public int MinAmount { get; init; }
    public int MaxAmount { get; init; } = 100;
    /// How long one step takes, however many units it brings.
    public float MinutesPerUnit { get; init; } = 1;
    /// Below 0 the balance does not grow back but runs out, down to `MinAmount`.
    public int UnitsPerGain { get; init; } = 1;
    public bool CanOvercharge { get; init; } = true;
    public bool DefaultToMax { get; init; } = true;

    internal TimeSpan TimePerUnit => TimeSpan.FromMilliseconds(Math.Round(MinutesPerUnit * 60_000d, MidpointRounding.AwayFromZero));
}

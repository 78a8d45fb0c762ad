namespace Tallymar;

/// An item type whose balance grows back, or runs out, over time.
public interface IRechargingItemConfig : ICappedItemConfig
{
    /// How long one step takes, however many units it brings.
    TimeSpan TimePerUnit { get; }

    /// What one step brings. Below 0 the balance runs out.
    int UnitsPerGain { get; }

    /// Whether rewards may lift the balance above its maximum.
    bool CanOvercharge { get; }

    /// Whether a new player begins with all of it.
    bool DefaultToMax { get; }
}

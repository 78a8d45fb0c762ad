namespace Tallymar;

/// An item type whose balance grows back, or runs out, over time.
public interface IRechargingItemConfig : ICappedItemConfig
{
    TimeSpan TimePerUnit { get; }

    /// What each of these times brings. Below 0 the balance runs out.
    int UnitsPerGain { get; }

    /// Whether rewards may lift the balance above its maximum.
    bool CanOvercharge { get; }

    /// Whether a new player begins with all of it.
    bool DefaultToMax { get; }
}

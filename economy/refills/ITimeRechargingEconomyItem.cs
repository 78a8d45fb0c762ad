namespace Tallymar;

/// A balance that remembers since when it grows.
public interface ITimeRechargingEconomyItem : IEconomyItem
{
    /// When the running step began, in ticks; 0 for a balance that began full, until something is taken.
    long Timestamp { get; set; }
}

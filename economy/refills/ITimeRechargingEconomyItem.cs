namespace Tallymar;

/// A balance that remembers since when it grows.
public interface ITimeRechargingEconomyItem : IEconomyItem
{
    /// When the running step began, in ticks; 0 as long as nothing was ever taken.
    long Timestamp { get; set; }
}

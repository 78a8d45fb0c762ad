using Newtonsoft.Json;

namespace Tallymar;

/// A balance that remembers since when it grows.
public class RechargingItem : CurrencyItem, IUpgradeableItem
{
    public RechargingItem()
    {
    }

    public RechargingItem(int amount, string typeName) : base(amount, typeName)
    {
    }

    /// When the running step began, in ticks; 0 as long as nothing was ever taken.
    [JsonProperty("_timestamp")] public long Timestamp { get; set; }

    /// Worked out anew in each run.
    public int Upgrade { get; set; }
}

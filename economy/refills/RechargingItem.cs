using Newtonsoft.Json;

namespace Tallymar;

public class RechargingItem : CurrencyItem, ITimeRechargingEconomyItem, IUpgradeableItem
{
    public RechargingItem()
    {
    }

    public RechargingItem(int amount, string typeName) : base(amount, typeName)
    {
    }

    [JsonProperty("_timestamp")] public long Timestamp { get; set; }

    /// Not stored: the game sets it anew in each run.
    public int Upgrade { get; set; }

    public void AddUpgrade(int amount) => Upgrade += amount;
}

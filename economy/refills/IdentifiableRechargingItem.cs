using Newtonsoft.Json;

namespace Tallymar;

/// What grows back inside a single piece. It bears the number of that piece, and is stored as a member of it.
public class IdentifiableRechargingItem : CurrencyItem, ITimeRechargingEconomyItem, IIdentifiableItem
{
    public IdentifiableRechargingItem()
    {
    }

    public IdentifiableRechargingItem(int amount, string typeName) : base(amount, typeName)
    {
    }

    [JsonProperty("_timestamp")] public long Timestamp { get; set; }
    [JsonProperty("_id")] public int ID { get; private set; }

    public void SetID(int id) => ID = id;
}

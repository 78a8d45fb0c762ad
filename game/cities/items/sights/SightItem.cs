namespace Wendlow;

/// A landmark as it is stored.
public sealed class SightItem : CurrencyItem
{
    public SightItem()
    {
    }

    public SightItem(int amount, string typeName) : base(amount, typeName)
    {
    }

    /// Its reward has been paid.
    [JsonProperty("_collected")] public bool Collected { get; set; }
}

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

    /// Set by `CityTabController`, a page for developers, when it has paid its own reward. In play nothing sets it.
    [JsonProperty("_collected")] public bool Collected { get; set; }
}

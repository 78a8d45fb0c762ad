namespace Wendlow;

/// A milestone as it is stored. Its amount is 1 once it has been claimed.
public sealed class MilestoneCurrencyItem : CurrencyItem
{
    public MilestoneCurrencyItem()
    {
    }

    public MilestoneCurrencyItem(int amount, bool completed, string typeName) : base(amount, typeName) => Completed = completed;

    [JsonProperty("_completed")] public bool Completed { get; set; }

    [JsonIgnore] public bool Claimed => Amount > 0;
}

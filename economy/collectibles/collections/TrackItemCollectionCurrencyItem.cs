using Newtonsoft.Json;

namespace Tallymar;

/// How much of a collection the player has, and whether its reward has been paid.
public sealed class TrackItemCollectionCurrencyItem : CurrencyItem
{
    public TrackItemCollectionCurrencyItem()
    {
    }

    public TrackItemCollectionCurrencyItem(string typeName) : base(0, typeName)
    {
    }

    [JsonProperty("_claimedReward")] public bool IsClaimed { get; set; }

    public void SetClaimed(Economy economy, IItemFactory config)
    {
        IsClaimed = true;
        if (economy.GetItem(config) is { } stored)
            economy.UpdateItem(stored);
    }
}

using Newtonsoft.Json;

namespace Tallymar;

/// A balance that remembers which of its goals have been paid out: either a mark for each tier, or only the last one.
public class TieredCurrencyItem : CurrencyItem
{
    const int None = -1;

    public TieredCurrencyItem()
    {
    }

    public TieredCurrencyItem(int tiers, int amount, string typeName, bool perTierClaim) : base(amount, typeName) =>
        TiersClaimed = [.. new bool[perTierClaim ? tiers : 0]];

    [JsonProperty("_tiersClaimed")] List<bool> TiersClaimed { get; set; } = [];
    [JsonProperty("_claimedAmount")] int ClaimedAmount { get; set; } = None;

    public bool IsTierClaimed(int tierIndex) => HasMark(tierIndex) ? TiersClaimed[tierIndex] : ClaimedAmount >= tierIndex;

    /// Without marks for each tier, those above this one are open again.
    public void SetTierClaimed(int tierIndex, Economy economy, IItemFactory itemFactory)
    {
        if (HasMark(tierIndex))
            TiersClaimed[tierIndex] = true;
        else
            ClaimedAmount = tierIndex;
        if (economy.GetItem(itemFactory) is { } stored)
            economy.UpdateItem(stored);
    }

    /// Keeps only the last one from now on.
    public void MigrateToCompactClaim()
    {
        if (TiersClaimed.Count == 0)
            return;
        ClaimedAmount = TiersClaimed.Count(claimed => claimed) - 1;
        TiersClaimed.Clear();
    }

    /// For a ladder that has grown since the item was made.
    public void KeepMarksFor(int tiers)
    {
        while (TiersClaimed.Count < tiers)
            TiersClaimed.Add(IsTierClaimed(TiersClaimed.Count));
    }

    public void ResetClaimedTiers()
    {
        ClaimedAmount = None;
        UnmarkFrom(0);
    }

    /// This tier and all above it can be claimed once more.
    public void UnclaimTiersAboveCurrentAmount(int nextTierIndex)
    {
        ClaimedAmount = nextTierIndex - 1;
        UnmarkFrom(nextTierIndex);
    }

    public override IEconomyItem Copy()
    {
        var copy = (TieredCurrencyItem)base.Copy();
        copy.TiersClaimed = [.. TiersClaimed];
        return copy;
    }

    bool HasMark(int tierIndex) => tierIndex >= 0 && tierIndex < TiersClaimed.Count;

    void UnmarkFrom(int tierIndex)
    {
        for (var i = Math.Max(0, tierIndex); i < TiersClaimed.Count; i++)
            TiersClaimed[i] = false;
    }
}

namespace Olvix;

/// What a player has paid so far. This game takes no real money, so all of it stays 0.
public sealed class KolvanePurchaserState
{
    [JsonProperty("last_purchase_ts")] public long LastPurchaseTimestamp { get; set; }
    [JsonProperty("total_price_sek")] public float TotalPurchaseAmount { get; set; }
    [JsonProperty("purchase_count")] public int TotalPurchaseCount { get; set; }
    [JsonProperty("payer_group")] public KolvanePayerGroup PayerGroup { get; set; }
}

public enum KolvanePayerGroup
{
    Free2Play,
    Shrimp,
    Dolphin,
    Shark,
    Whale,
    Megalodon,
}

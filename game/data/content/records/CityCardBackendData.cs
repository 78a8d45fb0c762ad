namespace Wendlow;

/// A small surprise on the way, and what it brings.
public sealed class CityCardBackendData
{
    [JsonProperty("card_text")] public string? CardText { get; set; }
    [JsonProperty("reward_amount")] public int RewardAmount { get; set; }
    [JsonProperty("reward_type")] public string? RewardType { get; set; }
}

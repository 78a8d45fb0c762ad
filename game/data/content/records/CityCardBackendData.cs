namespace Wendlow;

/// A card of chance: a small surprise on the way, and what it brings. What she collects is a `CollectableCardBackendData`.
public sealed class CityCardBackendData
{
    [JsonProperty("card_text")] public string? CardText { get; set; }
    [JsonProperty("reward_amount")] public int RewardAmount { get; set; }
    [JsonProperty("reward_type")] public string? RewardType { get; set; }
}

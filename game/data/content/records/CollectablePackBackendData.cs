namespace Wendlow;

/// The cards of a city, and the reward for having them all.
public sealed class CollectablePackBackendData
{
    [JsonProperty("id")] public long Id { get; set; }
    [JsonProperty("wdlo_location_id")] public long WDLOLocationId { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("pack_image_url")] public string? PackImageURL { get; set; }
    [JsonProperty("pack_color")] public string? PackColor { get; set; }
    [JsonProperty("reward_type")] public string? RewardType { get; set; }
    [JsonProperty("reward_amount")] public long RewardAmount { get; set; }
}

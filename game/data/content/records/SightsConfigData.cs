namespace Wendlow;

/// A sight of a city, with what is said about it before and after a visit. The game's landmarks are made of `LandmarkBackendData` instead.
public sealed class SightsConfigData
{
    [JsonProperty("id")] public long Id { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("order_number")] public long OrderNumber { get; set; }
    [JsonProperty("job_id")] public long JobId { get; set; }
    [JsonProperty("image_url")] public string? ImageURL { get; set; }
    [JsonProperty("item_id")] public long ItemId { get; set; }
    [JsonProperty("item_image_url")] public string? ItemImageURL { get; set; }
    [JsonProperty("short_description")] public string? ShortDescription { get; set; }
    [JsonProperty("description")] public string? Description { get; set; }
    [JsonProperty("locked_description")] public string? LockedDescription { get; set; }
    [JsonProperty("failed_description")] public string? FailedDescription { get; set; }
}

namespace Wendlow;

/// A goal for the long run, as the service tells of it.
public sealed class MilestoneBackendData
{
    [JsonProperty("id")] public int Id { get; set; }

    /// The item type whose balance is the progress.
    [JsonProperty("tracker")] public string? Tracker { get; set; }
    [JsonProperty("target")] public int TargetAmount { get; set; }
    [JsonProperty("rewards")] public List<RemoteJsonBundleLineItem>? Rewards { get; set; }
    [JsonProperty("title")] public string? Title { get; set; }
    [JsonProperty("text")] public string? Description { get; set; }
    [JsonProperty("image_url")] public string? ImageURL { get; set; }
}

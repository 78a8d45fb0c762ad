namespace Wendlow;

/// A job that was drawn for a city.
public sealed class WendlowJob
{
    [JsonProperty("id")] public long JobId { get; set; }
    [JsonProperty("category_name")] public string? CategoryName { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
}

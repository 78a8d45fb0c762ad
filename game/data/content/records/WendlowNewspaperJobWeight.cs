namespace Wendlow;

/// How likely a job is to stand in a city's newspaper.
public sealed class WendlowNewspaperJobWeight
{
    [JsonProperty("job_id")] public long JobId { get; set; }
    [JsonProperty("weight")] public int Weight { get; set; }
}

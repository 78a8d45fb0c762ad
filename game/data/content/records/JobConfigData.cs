namespace Wendlow;

/// A job as the newspaper offers it: with its trade, and perhaps a chain of jobs that it belongs to.
/// How often it is offered does not follow from its `Weight`, but from a `WendlowNewspaperJobWeight`.
public sealed class JobConfigData
{
    [JsonProperty("id")] public long Id { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("category_id")] public long CategoryId { get; set; }
    [JsonProperty("category_name")] public string? CategoryName { get; set; }
    [JsonProperty("job_chain_id", NullValueHandling = NullValueHandling.Ignore)] public long JobChainId { get; set; }
    [JsonProperty("weight")] public int Weight { get; set; }

    /// One for all jobs of a chain. Her steps are kept under another type, which `JobItemConfig` names.
    [JsonIgnore] public string FactoryTypeName => JobChainId > 0 ? $"chained_job_{JobChainId}" : $"job_{Id}";
}

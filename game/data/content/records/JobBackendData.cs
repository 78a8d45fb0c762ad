namespace Wendlow;

/// Work that a city offers, and the questions that come with it: those of the category, or of `QuestionJobId` where that is 0.
public sealed class JobBackendData
{
    [JsonProperty("id")] public long Id { get; set; }
    [JsonProperty("job_image_url")] public string? JobImageUrl { get; set; }
    [JsonProperty("question_category_id", NullValueHandling = NullValueHandling.Ignore)] public long QuestionCategoryId { get; set; }
    [JsonProperty("question_job_id", NullValueHandling = NullValueHandling.Ignore)] public long QuestionJobId { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
}

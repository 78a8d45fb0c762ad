namespace Wendlow;

/// A sight of a city. The sights stand in the order in which they come, whatever `LandmarkOrder` says.
public sealed class LandmarkBackendData
{
    [JsonProperty("id")] public long Id { get; set; }
    /// Earlier releases stored the sights by it.
    [JsonProperty("wd_souvenir_id", NullValueHandling = NullValueHandling.Ignore)] public long WDLandmarkId { get; set; }
    [JsonProperty("landmark_order")] public int LandmarkOrder { get; set; }
    [JsonProperty("landmark_image_url")] public string? LandmarkImageUrl { get; set; }
    [JsonProperty("landmark_photo_image_url")] public string? PhotoImageUrl { get; set; }
    [JsonProperty("question_category_id", NullValueHandling = NullValueHandling.Ignore)] public long QuestionCategoryId { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("intro_texts")] public List<string>? IntroTexts { get; set; }
}

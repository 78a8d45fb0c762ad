namespace Wendlow;

/// A city with everything that can be found there.
public sealed class LocationBackendData
{
    /// The number of this record, by which packs and options name it. A `CityConfig` calls it `LocationId`, and the number below `CityId`.
    [JsonProperty("id")] public long Id { get; set; }

    /// The number of the city, by which the game names it.
    [JsonProperty("location_id")] public long LocationId { get; set; }

    [JsonProperty("city_order")] public int CityOrder { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("country_name")] public string? CountryName { get; set; }
    [JsonProperty("country_code")] public string? CountryCode { get; set; }
    [JsonProperty("scene_name")] public string? SceneName { get; set; }

    /// Added up over the cities before it, this gives the number that the road of the journey shows at a locked city.
    [JsonProperty("locals_steps")] public int LocalSteps { get; set; }

    [JsonProperty("city_color")] public string? CityColor { get; set; }
    [JsonProperty("board_image_url")] public string? BoardImageUrl { get; set; }
    [JsonProperty("list_image_url")] public string? ListImageUrl { get; set; }
    [JsonProperty("flag_image_url")] public string? FlagImageUrl { get; set; }
    [JsonProperty("music_clip_url")] public string? MusicClipUrl { get; set; }
    [JsonProperty("longitude")] public float Longitude { get; set; }
    [JsonProperty("latitude")] public float Latitude { get; set; }

    /// 0 where there is no such category.
    [JsonProperty("easy_category_id", NullValueHandling = NullValueHandling.Ignore)] public long EasyCategoryId { get; set; }
    [JsonProperty("medium_category_id", NullValueHandling = NullValueHandling.Ignore)] public long MediumCategoryId { get; set; }
    [JsonProperty("hard_category_id", NullValueHandling = NullValueHandling.Ignore)] public long HardCategoryId { get; set; }

    [JsonProperty("options")] public List<LocationOptionBackendData>? Options { get; set; }
    [JsonProperty("backdrops")] public List<LocationBackdropBackendData>? Backdrops { get; set; }
    [JsonProperty("landmarks")] public List<LandmarkBackendData>? Landmarks { get; set; }
    [JsonProperty("locals")] public List<LocalBackendData>? Locals { get; set; }
    [JsonProperty("souvenirs")] public List<SouvenirBackendData>? Souvenirs { get; set; }
    [JsonProperty("jobs")] public List<JobBackendData>? Jobs { get; set; }

    /// 1 to 4. Nobody reads what is `Recommended`: the airport decides that by itself.
    [JsonProperty("difficulty")] public int Difficulty { get; set; }
    [JsonProperty("recommended")] public string? Recommended { get; set; }
}

namespace Wendlow;

/// Something to bring home.
public sealed class SouvenirBackendData
{
    [JsonProperty("id")] public long Id { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("description")] public string? Description { get; set; }

    /// 1 from a city, 2 from an event, 3 from a special destination, 4 for a milestone, 5 for a season.
    [JsonProperty("souvenir_type")] public int SouvenirType { get; set; }
    [JsonProperty("image_url")] public string? ImageURL { get; set; }
}

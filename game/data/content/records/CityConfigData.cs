namespace Wendlow;

/// A city in the short list. The game reads only the country's name, for a `LocationBackendData` that lacks it.
public sealed class CityConfigData
{
    [JsonProperty("id")] public long Id { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("country_name")] public string? CountryName { get; set; }
    [JsonProperty("country_code")] public string? CountryCode { get; set; }
    [JsonProperty("airport_code")] public string? AirportCode { get; set; }
    [JsonProperty("image_url")] public string? ImageURL { get; set; }
    [JsonProperty("flag_image")] public string? FlagImageURL { get; set; }
    [JsonProperty("city_diploma_image_url")] public string? CityDiplomaImageURL { get; set; }
    [JsonProperty("latitude")] public double Latitude { get; set; }
    [JsonProperty("longitude")] public double Longitude { get; set; }
}

namespace Wendlow;

/// Something that a city may have, such as a place on the map or music of its own. Its `LocationId` is the `Id` of the city's record.
public sealed class LocationOptionBackendData
{
    [JsonProperty("wdlo_location_id")] public long LocationId { get; set; }
    [JsonProperty("option_key")] public string? OptionKey { get; set; }
    [JsonProperty("option_type")] public string? OptionType { get; set; }
    [JsonProperty("option_value")] public string? OptionValue { get; set; }
}

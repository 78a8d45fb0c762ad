using Newtonsoft.Json;

namespace Vistrel;

/// Features as a setting lists them.
public sealed class FeatureList
{
    [JsonProperty("FeatureSchedule", ItemConverterType = typeof(MultitypeConverter<IFeature>))]
    public List<IFeature?> Features { get; set; } = [];

    public string? ContentPropertyName { get; set; }
}

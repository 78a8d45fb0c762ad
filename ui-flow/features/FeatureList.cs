using Newtonsoft.Json;

namespace Vistrel;

/// Features as a setting lists them.
public sealed class FeatureList
{
    [JsonProperty("FeatureSchedule", ItemConverterType = typeof(MultitypeConverter<IFeature>))]
    public List<IFeature?> Features { get; set; } = [];

    /// Kept as the setting has it; nothing reads it so far.
    public string? ContentPropertyName { get; set; }
}

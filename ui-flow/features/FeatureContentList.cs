using Newtonsoft.Json;

namespace Vistrel;

/// Contents of features as a setting lists them.
public sealed class FeatureContentList
{
    /// Stored under the same name as the features of a `FeatureList`.
    [JsonProperty("FeatureSchedule", ItemConverterType = typeof(MultitypeConverter<IFeatureContent>))]
    public List<IFeatureContent?> FeatureContent { get; set; } = [];
}

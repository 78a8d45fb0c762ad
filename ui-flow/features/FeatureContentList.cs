using Newtonsoft.Json;

namespace Vistrel;

/// Contents of features as a setting lists them.
public sealed class FeatureContentList
{
    [JsonProperty("FeatureSchedule", ItemConverterType = typeof(MultitypeConverter<IFeatureContent>))]
    public List<IFeatureContent?> FeatureContent { get; set; } = [];
}

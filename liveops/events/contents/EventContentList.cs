namespace LiveOps;

/// Contents of events as a setting lists them.
public sealed class EventContentList
{
    [JsonProperty(ItemConverterType = typeof(MultitypeConverter<IEventContent>))]
    public List<IEventContent?> FeatureContent { get; set; } = [];
}

namespace LiveOps;

/// Contents of events as a setting may list them. No setting of the game does so far.
public sealed class EventContentList
{
    [JsonProperty(ItemConverterType = typeof(MultitypeConverter<IEventContent>))]
    public List<IEventContent?> FeatureContent { get; set; } = [];
}

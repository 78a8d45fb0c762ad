namespace LiveOps;

/// An event together with its schedule, for an `EventLoop`. The game makes none.
public sealed class EventLoopItem
{
    public required EventContent Event { get; init; }

    [JsonConverter(typeof(MultitypeConverter<IFeature>))]
    public required IFeature TimedFeature { get; init; }
}

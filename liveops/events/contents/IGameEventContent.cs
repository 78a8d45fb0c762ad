namespace LiveOps;

/// Content that is played as an event of its own in each period.
public interface IGameEventContent<TEvent> where TEvent : GameEvent
{
    /// The event of the period that begins at these Unix seconds; none when it has no event.
    TEvent? GetGameEvent(long timestamp);

    TEvent? GetGameEvent(IFeature? feature);
    bool CanGiveCurrency(TEvent? gameEvent);
}

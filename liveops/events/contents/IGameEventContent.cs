namespace LiveOps;

/// Content that is played as an event of its own in each period.
public interface IGameEventContent<TEvent> where TEvent : GameEvent
{
    /// The event of the period that begins at these Unix seconds; none when it has no event.
    TEvent? GetGameEvent(long timestamp);

    /// The event of the period that runs now.
    TEvent? GetGameEvent(IFeature? feature);

    /// Whether points may be earned for it.
    bool CanGiveCurrency(TEvent? gameEvent);
}

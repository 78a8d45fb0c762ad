namespace Wendlow;

/// The player has the event to herself.
public abstract class SoloGameEventContent : PeriodicGameEvent<SoloGameEvent>, ISoloEventContent
{
    protected override SoloGameEvent NewEvent(long id) => new() { Id = id };
}

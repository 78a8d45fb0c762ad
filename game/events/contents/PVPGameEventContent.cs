namespace Wendlow;

/// The player stands in a group of players.
public abstract class PVPGameEventContent : PeriodicGameEvent<GameEvent>, IPVPEventContent
{
    public virtual int GroupSize { get; set; }

    protected override GameEvent NewEvent(long id) => new() { Id = id, GroupSize = GroupSize, Type = EventType.PVP };
}

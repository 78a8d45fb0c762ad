namespace Wendlow.Server;

/// The clock of the world. Tests and the developer menu move it, so that nobody waits three days for an event.
public sealed class WorldClock : TimeProvider
{
    public TimeSpan Offset { get; set; }

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Offset;
}

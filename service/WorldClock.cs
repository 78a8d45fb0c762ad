namespace Wendlow.Server;

/// The clock of the world. A computer's clock can be wrong for one start and right again at the next; the world's never goes back.
/// So whatever begins or ends by it does neither too early nor too late, and no time that was stored lies in the future.
public sealed class WorldClock : TimeProvider
{
    const string Collection = "clock", Key = "last";

    readonly Lock _lock = new();
    Reading _last = new();

    /// Tests and the developer menu move the clock, so that nobody waits three days for an event. They may also move it back.
    public TimeSpan Offset
    {
        get;
        set
        {
            lock (_lock) (field, _last) = (value, new());
        }
    }

    public override DateTimeOffset GetUtcNow()
    {
        lock (_lock)
        {
            var computer = base.GetUtcNow() + Offset;
            // One that is behind still tells how much time passes.
            var passed = computer > _last.Computer ? computer - _last.Computer : TimeSpan.Zero;
            _last = new(computer, computer > _last.World ? computer : _last.World + passed);
            return _last.World;
        }
    }

    /// From where the world's time stood when it was kept last. In an older world only the other players know.
    internal void GoOn(Documents documents) =>
        _last = new Shelf<Reading>(documents, Collection).Get(Key) ?? new(DateTimeOffset.MaxValue, LivingWorld.TimeIn(documents));

    internal void Keep(Documents documents)
    {
        GetUtcNow();
        try
        {
            new Shelf<Reading>(documents, Collection).Put(Key, _last);
        }
        catch (Exception e) when (DatabaseErrors.FaultOf(e) != null)
        {
            // What matters more cannot be stored either, and says so.
        }
    }

    /// What both clocks have shown at the same moment.
    sealed record Reading(DateTimeOffset Computer = default, DateTimeOffset World = default);
}

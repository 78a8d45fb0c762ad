namespace Wendlow.Server;

/// The clock of the world. A computer's clock can be wrong for one start and right again at the next; the world's never goes back.
/// So what has begun by a wrong clock still ends in time, and no time that was stored lies in the future.
public sealed class WorldClock : TimeProvider
{
    const string Collection = "clock", Key = "last";

    /// A clock that shows more is wrong. Events are planned until 2099, and one start there would end them all for good.
    static readonly DateTimeOffset Latest = new(2090, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// A leap of the computer's clock by more than this is no time that has passed: that clock has become wrong, or right.
    static readonly TimeSpan LongestPause = TimeSpan.FromDays(365);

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
            // A computer's clock that is wrong still tells how much time passes.
            var passed = computer - _last.Computer;
            if (passed < TimeSpan.Zero || passed > LongestPause)
                passed = TimeSpan.Zero;
            var isKnown = _last.World > DateTimeOffset.UnixEpoch;
            _last = new(computer, computer > _last.World && (computer < Latest || !isKnown) ? computer : _last.World + passed);
            return _last.World;
        }
    }

    /// Goes on from where the world's time stood when it was last stored. An older world has only stored how far the simulated players had got;
    /// what the computer showed then is unknown, and with the largest value no time counts as passed since.
    internal void GoOn(Documents documents) =>
        _last = new Shelf<Reading>(documents, Collection).Get(Key) ?? new(DateTimeOffset.MaxValue, LivingWorld.TimeIn(documents));

    internal void Keep(Documents documents)
    {
        // Reads both clocks into what is stored.
        GetUtcNow();
        try
        {
            new Shelf<Reading>(documents, Collection).Put(Key, _last);
        }
        catch (Exception e) when (DatabaseErrors.FaultOf(e) != null)
        {
            // Where this cannot be stored, more important things cannot either, and they report it.
        }
    }

    /// What both clocks have shown at the same moment.
    sealed record Reading(DateTimeOffset Computer = default, DateTimeOffset World = default);
}

namespace Wendlow;

/// An event whose result waits for the screen that pays it.
public interface IQueuedResult
{
    /// A developer may look at the result of a period that still runs: that leaves the queue alone.
    void CollectIfQueued(GameEvent shown);
}

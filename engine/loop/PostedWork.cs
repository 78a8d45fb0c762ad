using System.Collections.Concurrent;

namespace Engine;

/// Work for the next step of a frame: from other threads, and of several who await the same task, since .NET lets only one of them go on at once.
sealed class PostedWork : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> _queue = new();
    readonly ManualResetEventSlim _arrived = new();

    public override void Post(SendOrPostCallback work, object? state)
    {
        _queue.Enqueue((work, state));
        _arrived.Set();
    }

    public override void Send(SendOrPostCallback work, object? state) => work(state);

    public override SynchronizationContext CreateCopy() => this;

    public void RunAll()
    {
        // Work that posts itself again and again must not hold up the frame.
        for (var left = _queue.Count + 1000; left > 0 && _queue.TryDequeue(out var next); left--)
            try
            {
                next.Work(next.State);
            }
            catch (Exception e)
            {
                Log.Error("Posted work failed.", e);
            }
    }

    public void WaitForWork(int milliseconds)
    {
        if (_queue.IsEmpty)
            _arrived.Wait(milliseconds);
        _arrived.Reset();
    }
}

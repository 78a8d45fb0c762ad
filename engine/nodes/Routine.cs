namespace Engine;

/// A piece of work that belongs to a node, and goes on only while that is shown.
public sealed class Routine
{
    internal static readonly Routine Over = new(null);

    readonly Node? _owner;
    readonly CancellationTokenSource _source = new();
    readonly TaskCompletionSource _ended = new();

    internal Routine(Node? owner)
    {
        _owner = owner;
        if (owner == null)
            _ended.SetResult();
    }

    public bool Running => !_ended.Task.IsCompleted;

    /// Completes when the work has ended or was stopped; it never fails.
    public Task Ended => _ended.Task;

    public void Stop()
    {
        _owner?.Forget(this);
        if (Running)
            _source.Cancel();
        _ended.TrySetResult();
    }

    internal void Begin(Func<CancellationToken, Task> work) => Play(work).Forget();

    async Task Play(Func<CancellationToken, Task> work)
    {
        try
        {
            await work(_source.Token);
        }
        finally
        {
            _owner?.Forget(this);
            _ended.TrySetResult();
        }
    }
}

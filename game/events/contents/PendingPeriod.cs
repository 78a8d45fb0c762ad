namespace Wendlow;

/// Holds a period that has ended until its standings have come, so that a failed fetch loses nothing.
public sealed class PendingPeriod(string claimKey)
{
    /// What could not be fetched or settled is not tried again after every throw.
    public static readonly TimeSpan Rest = TimeSpan.FromMinutes(5);

    readonly StoredTimestamp _start = new(claimKey + "Pending");
    DateTime _nextCheck;

    public void Hold(long timestamp)
    {
        _start.Set(timestamp);
        _nextCheck = default;
    }

    /// Asks for the standings if it is time, and she took part.
    public void Check(Func<long, GameEvent?> eventAt, Func<GameEvent, long, Task> fetch)
    {
        if (OlvixApi.AssumedBackendTime < _nextCheck || _start.Value is not { } start || eventAt(start) is not { } ended || !ended.IsJoined())
            return;
        _nextCheck = OlvixApi.AssumedBackendTime + Rest;
        fetch(ended, start).Forget();
    }

    /// A newer period stays.
    public void Release(long timestamp)
    {
        if (_start.Value == timestamp)
            _start.Clear();
    }
}

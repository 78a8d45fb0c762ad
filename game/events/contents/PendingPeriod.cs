namespace Wendlow;

/// Holds a period that has ended until its standings have come, so that a failed fetch loses nothing.
public sealed class PendingPeriod(string claimKey)
{
    /// What could not be fetched or settled is not tried again after every throw.
    public static readonly TimeSpan Rest = TimeSpan.FromMinutes(5);

    readonly StoredTimestamp _start = new(claimKey + "Pending");
    DateTime _nextCheck;

    /// The period whose standings are to be asked for now.
    public long? Due => OlvixApi.AssumedBackendTime >= _nextCheck ? _start.Value : null;

    public void Hold(long timestamp)
    {
        _start.Set(timestamp);
        _nextCheck = default;
    }

    public void Postpone() => _nextCheck = OlvixApi.AssumedBackendTime + Rest;

    /// A newer period stays.
    public void Release(long timestamp)
    {
        if (_start.Value == timestamp)
            _start.Clear();
    }
}

namespace Engine;

/// Waits that are looked at once a frame, in the order in which they began.
sealed class Waits
{
    readonly List<Wait> _open = [];

    public bool Any => _open.Count > 0;

    public void Add(Wait wait) => _open.Add(wait);

    public void Poll(long frame)
    {
        var count = _open.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var wait = _open[i];
            if (!wait.HasEnded(frame))
                _open[kept++] = wait;
        }
        _open.RemoveRange(kept, count - kept);
    }

    public void CancelAll()
    {
        var waits = _open.ToArray();
        _open.Clear();
        foreach (var wait in waits)
            wait.TrySetCanceled();
    }
}

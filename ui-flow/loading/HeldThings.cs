namespace Vistrel;

/// Loads each thing once, whoever asks for it, and keeps it as long as somebody holds it.
sealed class HeldThings<T>(Func<string, Task<T>> load, Action<string, Exception> failed) where T : class, IDisposable
{
    readonly Dictionary<string, Entry> _entries = [];

    public T? Find(string? reference) => reference != null ? _entries.GetValueOrDefault(reference)?.Thing : null;

    /// Counts one more holder, also when loading fails: then it gives nothing, and the next call tries again.
    public Task<T?> Hold(string? reference, Func<string, Task<T?>>? ownLoad = null) => Hold(reference, ownLoad, anew: false);

    /// Loads anew, even if there is one already. What comes takes its place, and the old one stays good for those who show it.
    public Task<T?> HoldAnew(string? reference, Func<string, Task<T?>> ownLoad) => Hold(reference, ownLoad, anew: true);

    public void Release(string? reference)
    {
        if (reference == null || !_entries.TryGetValue(reference, out var entry) || entry.Holders == 0 || --entry.Holders > 0)
            return;
        // Whoever comes back while it is still on its way finds the same load.
        if (entry.Loading is not { IsCompleted: false })
            Drop(reference, entry);
    }

    /// Forgets everything, whoever holds it.
    public void Clear()
    {
        foreach (var (reference, entry) in _entries.ToArray())
        {
            entry.Holders = 0;
            Drop(reference, entry);
        }
    }

    Task<T?> Hold(string? reference, Func<string, Task<T?>>? ownLoad, bool anew)
    {
        if (string.IsNullOrEmpty(reference))
            return Task.FromResult<T?>(null);
        if (!_entries.TryGetValue(reference, out var entry))
            _entries[reference] = entry = new();
        entry.Holders++;
        if (entry.Thing != null && !anew)
            return Task.FromResult<T?>(entry.Thing);
        if (anew || entry.Loading is not { IsCompleted: false })
            entry.Loading = Load(reference, entry, ownLoad);
        return entry.Loading;
    }

    async Task<T?> Load(string reference, Entry entry, Func<string, Task<T?>>? ownLoad)
    {
        T? thing = null;
        try
        {
            thing = ownLoad != null ? await ownLoad(reference) : await load(reference);
            entry.Thing = thing ?? entry.Thing;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            failed(reference, e);
        }
        if (entry.Holders == 0)
            Drop(reference, entry);
        return thing == null ? null : entry.Thing;
    }

    void Drop(string reference, Entry entry)
    {
        if (_entries.GetValueOrDefault(reference) == entry)
            _entries.Remove(reference);
        entry.Thing?.Dispose();
        entry.Thing = null;
    }

    sealed class Entry
    {
        public int Holders { get; set; }
        public T? Thing { get; set; }
        public Task<T?>? Loading { get; set; }
    }
}

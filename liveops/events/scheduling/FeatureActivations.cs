namespace LiveOps;

/// What the player's pages remember of features, so that a restart can tell a period that goes on from a new one.
sealed class FeatureActivations(ISaveData saveData, string prefix)
{
    const string Page = "FeatureActivations";

    readonly Dictionary<string, long> _starts = saveData.GetData<Dictionary<string, long>?>(prefix + Page) ?? [];

    // Schedulers ask ten times a second, and reading a page makes objects.
    readonly Dictionary<string, (DateTime Time, int Count)> _runs = [];

    /// Of the features whose period has begun and not ended.
    public string[] Names => [.. _starts.Keys];

    public static DateTime? DateOf(long seconds) =>
        seconds >= DateTime.MinValue.ToUnixTimestamp() && seconds <= DateTime.MaxValue.ToUnixTimestamp() ? DateTime.UnixEpoch.AddSeconds(seconds) : null;

    /// In Unix seconds.
    public long? StartOf(string name) => _starts.TryGetValue(name, out var start) ? start : null;

    public void Begin(string name, DateTime start)
    {
        _starts[name] = start.ToUnixTimestamp();
        saveData.SetData(_starts, prefix + Page);
    }

    public void End(string name)
    {
        _starts.Remove(name);
        saveData.SetData(_starts, prefix + Page);
    }

    /// Of a feature that begins on demand: when it did last, and how often so far.
    public (DateTime Time, int Count) LastRun(string key) => _runs.TryGetValue(key, out var run) ? run
        : _runs[key] = (DateOf(saveData.GetData<long>(key + "_Timestamp")) ?? DateTime.UnixEpoch, saveData.GetData<int>(key + "_Activations"));

    public void SetLastRun(string key, DateTime time, int count)
    {
        saveData.SetData(time.ToUnixTimestamp(), key + "_Timestamp");
        saveData.SetData(count, key + "_Activations");
        _runs.Remove(key);
    }
}

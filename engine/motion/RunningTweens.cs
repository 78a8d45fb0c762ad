namespace Engine;

/// All tweens that run, in the order in which they began: of two that write the same value the younger one wins.
sealed class RunningTweens
{
    static readonly PerRun<RunningTweens> All = new(() => new());

    readonly List<Entry> _entries = [];

    RunningTweens()
    {
        GameLoop.Current.Moving ??= static () => OfRun.Play();
        Game.RunToken.Register(CancelAll);
    }

    public static RunningTweens OfRun => All.Value;

    public void Add(Tween tween) => _entries.Add(new(tween, tween.Beginnings, Game.Frame));

    public IEnumerable<T> Of<T>(Node owner) where T : Tween =>
        _entries.Where(entry => entry.Holds && entry.Tween.Owner == owner).Select(entry => entry.Tween).OfType<T>().ToArray();

    void Play()
    {
        var kept = 0;
        // Those that begin meanwhile join in, so that nothing shows its old value for one frame.
        for (var i = 0; i < _entries.Count; i++)
        {
            var entry = _entries[i];
            if (entry.Holds)
                Play(entry);
            if (entry.Holds)
                _entries[kept++] = entry;
        }
        _entries.RemoveRange(kept, _entries.Count - kept);
    }

    static void Play(Entry entry)
    {
        try
        {
            if (entry.Since == Game.Frame)
                entry.Tween.Play(0);
            else
                entry.Tween.Play();
        }
        catch (Exception e)
        {
            Log.Error($"A tween of {entry.Tween.Owner} failed.", e);
            entry.Tween.Stop();
        }
    }

    void CancelAll()
    {
        var entries = _entries.ToArray();
        _entries.Clear();
        foreach (var entry in entries)
            entry.Tween.Cancel();
    }

    readonly record struct Entry(Tween Tween, int Beginning, long Since)
    {
        public bool Holds => Tween.Running && Tween.Beginnings == Beginning;
    }
}

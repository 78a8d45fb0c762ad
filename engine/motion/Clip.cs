namespace Engine;

/// A named animation with a length. It is a function of time, so it can also be set to any moment.
public sealed class Clip(string name, float length)
{
    readonly List<Stretch> _tracks = [];
    readonly List<(float Time, Action Action)> _calls = [];
    Dictionary<Action<float>, float> _takenOver = [];
    float _shown;
    float _way = 1;

    public string Name => name;
    public float Length => length;

    /// Takes a value from `a` to `b` between two moments. Before it holds `a`, unless an earlier track of the same value says otherwise.
    public Clip Track(float from, float to, Action<float> set, float a, float b, Ease ease = default)
    {
        var place = _tracks.FindIndex(other => other.From > from);
        _tracks.Insert(place < 0 ? _tracks.Count : place, new(from, to, set, a, b, ease));
        return this;
    }

    /// Only called when the clip plays past this time, not when it is set to a moment.
    public Clip Call(float time, Action action)
    {
        _calls.Add((time, action));
        return this;
    }

    public void Apply(float time)
    {
        _shown = time;
        _way = 1;
        // Of the tracks to come the earliest is written last, so that its start holds. Those that have begun overrule them all.
        for (var i = _tracks.Count - 1; i >= 0; i--)
            if (_tracks[i].From > time)
                _tracks[i].Apply(time);
        foreach (var track in _tracks)
            if (track.From <= time)
                track.Apply(time);
    }

    /// Shows a moment of the clip, when it last showed an earlier one.
    internal void GoOn(float from, float to)
    {
        _shown = to;
        _way = 1;
        foreach (var track in _tracks)
            if (track.From <= to && track.To > from)
                track.Apply(to);
        foreach (var (time, action) in _calls)
            if (time > from && time <= to)
                Guard.Call(action);
    }

    /// Puts the values that it shares with earlier clips on the way from where those left them to its own.
    internal void LeadOver(Dictionary<Action<float>, float> left, float way)
    {
        _takenOver = left;
        _way = way;
        foreach (var (set, value) in Values())
            if (left.TryGetValue(set, out var from))
                set(Calc.Mix(from, value, way));
    }

    /// What the setters were given last, also in the middle of a fade, and also those that only earlier clips know.
    internal Dictionary<Action<float>, float> ValuesOnScreen()
    {
        Dictionary<Action<float>, float> shown = new(_takenOver);
        foreach (var (set, value) in Values())
            shown[set] = _takenOver.TryGetValue(set, out var from) ? Calc.Mix(from, value, _way) : value;
        return shown;
    }

    Dictionary<Action<float>, float> Values() => _tracks.GroupBy(track => track.Set)
        .ToDictionary(same => same.Key, same => (same.LastOrDefault(track => track.From <= _shown) ?? same.First()).At(_shown));

    sealed record Stretch(float From, float To, Action<float> Set, float A, float B, Ease Ease)
    {
        public float At(float time) => Ease.Mix(A, B, To <= From ? (time < From ? 0 : 1) : Math.Clamp((time - From) / (To - From), 0, 1));

        public void Apply(float time) => Set(At(time));
    }
}

using System.Text.Json.Nodes;

namespace Workshop;

/// How a value gets from one key to the next: the two handles of a curve from (0, 0) to (1, 1).
readonly record struct Easing(float X1, float Y1, float X2, float Y2)
{
    public static readonly Easing Linear = new(.33f, .33f, .67f, .67f), Smooth = new(.45f, 0, .55f, 1);
    public static readonly Easing Rise = new(.33f, .67f, .67f, 1), Fall = new(.33f, 0, .67f, .33f), Pop = new(.34f, 1.6f, .64f, 1);
}

/// One value of a layer over time, such as its place. Times are seconds and must not go back.
sealed class Track(params float[] rest)
{
    readonly List<(float Time, float[] Value, Easing Easing)> _keys = [];
    float[] _rest = rest;

    /// The value before anything moves.
    public Track Set(params float[] value)
    {
        _rest = value;
        return this;
    }

    /// Stays where it is until `from`, and has the value at `until`.
    public Track Move(float from, float until, Easing easing, params float[] value)
    {
        if (_keys.Count == 0 || _keys[^1].Time < from - .001f)
            _keys.Add((from, _keys.Count == 0 ? _rest : _keys[^1].Value, easing));
        else
            _keys[^1] = _keys[^1] with { Easing = easing };
        _keys.Add((until, value, Easing.Linear));
        return this;
    }

    public JsonObject ToJson() => _keys.Count == 0
        ? new() { ["a"] = 0, ["k"] = _rest is [var single] ? single : Lottie.Numbers(_rest) }
        : new() { ["a"] = 1, ["k"] = new JsonArray([.. _keys.Select(key => Key(key.Time, key.Value, key.Easing))]) };

    static JsonObject Key(float time, float[] value, Easing easing) => new()
    {
        ["t"] = time * Lottie.FrameRate,
        ["s"] = Lottie.Numbers(value),
        ["o"] = new JsonObject { ["x"] = easing.X1, ["y"] = easing.Y1 },
        ["i"] = new JsonObject { ["x"] = easing.X2, ["y"] = easing.Y2 },
    };
}

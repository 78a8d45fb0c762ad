using System.Runtime.InteropServices;

namespace Engine;

/// What hand and keyboard did since the last frame. The window fills it, or a test that plays.
public sealed class RawInput
{
    readonly Queue<(bool Down, Vector2 Place)> _presses = new();
    readonly List<Key> _keys = [];
    List<Stroke> _coming = [], _strokes = [];
    float _turning;
    double _struckAt = double.NegativeInfinity, _series;
    Key _lastKey;
    bool _held;
    Vector2 _place;
    bool _away;
    bool _back;

    /// Pixels from the window's lower left corner.
    public Vector2 Place { get; private set; }

    /// Control, or Command on a Mac, is held. The next keys are struck with it.
    public bool Commanding { get; set; }
    public bool Shifting { get; set; }

    /// Enter or Space was struck, and no button has taken it.
    internal bool GoesOn { get; set; }

    /// Another key was struck than the one before, or the same one after a pause.
    internal bool IsOtherKey { get; private set; }

    /// The pointer has left the window. Its place is the last that was seen.
    internal bool Away { get; private set; }

    internal Touch? Touch { get; private set; }
    internal float Wheel { get; private set; }
    internal string Typed => _strokes.Count == 0 ? "" : string.Concat(_strokes.Select(it => it.Text));

    /// Without those that were struck with Control.
    internal IReadOnlyList<Key> Struck => _keys;

    internal ReadOnlySpan<Stroke> Strokes => CollectionsMarshal.AsSpan(_strokes);
    internal bool Back => _back;

    public void MoveTo(Vector2 pixels)
    {
        _place = pixels;
        _away = false;
    }

    /// The pointer is out of the window until it moves again.
    public void Leave() => _away = true;

    /// The left button, or a finger. It counts where the pointer is now, wherever that moves before the frame.
    public void Press() => _presses.Enqueue((true, _place));

    public void Release() => _presses.Enqueue((false, _place));

    /// Up is positive.
    public void Turn(float notches) => _turning += notches;

    public void Strike(Key key) => _coming.Add(new(key, Commanding: Commanding, Shifting: Shifting));

    public void Type(string text) => _coming.Add(new(default, text));

    void FollowSeries()
    {
        IsOtherKey = false;
        if (_keys.Count == 0)
            return;
        var isNew = Game.SeenTime - _struckAt >= Pointing.Pause;
        if (isNew)
            _series = Game.SeenTime;
        IsOtherKey = isNew || _keys[0] != _lastKey;
        (_struckAt, _lastKey) = (Game.SeenTime, _keys[^1]);
    }

    /// `Keys.Means` says what this is for.
    internal bool KeysMean(double since, double least, double most) => Game.SeenTime - since >= (_series < since ? most : least);

    internal void TakeBack() => _back = false;

    /// Begins a frame with all that has come since the last one. A press and its release never fall into one frame.
    internal void Read()
    {
        Wheel = _turning;
        _turning = 0;
        (_strokes, _coming) = (_coming, _strokes);
        _coming.Clear();
        _keys.Clear();
        foreach (var stroke in _strokes)
            if (stroke is { Text: "", Commanding: false })
                _keys.Add(stroke.Key);
        FollowSeries();
        GoesOn = false;
        _back = _keys.Contains(Key.Escape);

        var before = _held;
        var (place, away) = (_place, _away);
        while (_presses.Count > 0 && _held == before)
        {
            (_held, place) = _presses.Dequeue();
            away = false;
        }
        var moved = place - Place;
        Place = place;
        Away = away;
        Touch = (before, _held) switch
        {
            (false, true) => new(0, TouchPhase.Began, Place, Vector2.Zero),
            (true, false) => new(0, TouchPhase.Ended, Place, moved),
            (true, true) => new(0, moved == Vector2.Zero ? TouchPhase.Stationary : TouchPhase.Moved, Place, moved),
            _ => null,
        };
    }
}

namespace Engine;

/// Moves a value from one place to another over time. It runs from the moment it is made, also while its owner is hidden, and ends with it.
public class Tween
{
    // A sum of many frames misses round numbers by a hair.
    private protected const double Hair = 1e-5;

    readonly Clock _clock;
    readonly float _from;
    readonly float _to;
    readonly double _seconds;
    readonly double _delay;
    readonly Action<float>? _set;
    Action? _done;
    List<TaskCompletionSource>? _waiting;
    int _times = 1;
    bool _back;
    bool _paused;

    /// A value has been written. From then on the delay counts as part of the way: whoever goes back into it gets the start.
    bool _written;

    double _time;

    /// Nothing is written before the delay is over. Without any length the end value is written inside this call.
    public Tween(Node? owner, float from, float to, float seconds, Action<float> set,
        Ease ease = default, float delay = 0, Clock clock = Clock.Game)
    {
        Owner = owner;
        _from = from;
        _to = to;
        _set = set;
        Ease = ease;
        _clock = clock;
        _seconds = Math.Max(0, seconds);
        _delay = Math.Max(0, delay);
        if (_seconds + _delay > 0)
            Begin();
        else
            set(to);
    }

    private protected Tween(Node? owner, Clock clock)
    {
        Owner = owner;
        _clock = clock;
        Ease = Ease.Linear;
    }

    public Node? Owner { get; }
    public Ease Ease { get; init; }

    /// Made by `Moves`, and stopped by it.
    internal bool IsMove { get; init; }

    /// True from the beginning to the end, also during the delay and a pause.
    public bool Running { get; private set; }

    /// How much of the time after the delay has passed, 0 to 1; always 0 when it is endless.
    public float Progress => Length <= _delay ? (Running ? 0 : 1) : (float)Math.Clamp((_time - _delay) / (Length - _delay), 0, 1);

    /// Completes when the tween has finished or was stopped.
    public Task Ended
    {
        get
        {
            if (!Running)
                return Task.CompletedTask;
            // One source for each who waits, so that all of them go on inside the ending call.
            var wait = new TaskCompletionSource();
            (_waiting ??= []).Add(wait);
            return wait.Task;
        }
    }

    /// One round without the delay.
    private protected virtual double Seconds => _seconds;

    private protected bool GoesBack => _back;

    internal double Length => _times < 0 ? double.PositiveInfinity : _delay + Seconds * _times;

    /// Counts how often it was begun, so that the list of running tweens knows which entry holds.
    internal int Beginnings { get; private set; }

    internal virtual bool Abandoned => Owner is { Alive: false };

    /// Plays several rounds, −1 for ever. With `back` every second one runs the other way.
    public Tween Loop(int times = -1, bool back = false)
    {
        _times = times < 0 ? -1 : Math.Max(1, times);
        _back = back;
        return this;
    }

    /// Called at the end, but not when the tween is stopped before; at once if it no longer runs.
    public virtual Tween Then(Action done)
    {
        if (Running)
            _done += done;
        else
            done();
        return this;
    }

    public void Pause() => _paused = true;

    public void Resume() => _paused = false;

    /// Begins anew with its delay, also when it had ended. If it has written before, the value stands at its start meanwhile.
    public void Restart()
    {
        _time = 0;
        _paused = false;
        Begin();
    }

    /// Leaves the value where it is.
    public void Stop() => End(finished: false);

    /// Goes to its end at once; an endless one to where its second round begins.
    public void Finish()
    {
        if (!Running)
            return;
        _time = double.IsFinite(Length) ? Length : _delay + Seconds;
        Place(_time);
        End(finished: true);
    }

    /// The run is over: whoever waits must not go on as if this had ended.
    internal void Cancel()
    {
        Running = false;
        foreach (var wait in TakeWaiting())
            wait.TrySetCanceled();
    }

    internal void Play(float seconds)
    {
        if (Abandoned)
            Stop();
        if (_paused || !Running)
            return;
        _time += seconds;
        var over = _time >= Length - Hair;
        if (over)
            _time = Length;
        var beginning = Beginnings;
        Place(_time);
        // Writing a value may have stopped or restarted it.
        if (over && beginning == Beginnings)
            End(finished: true);
    }

    internal void Play() => Play(_clock == Clock.Game ? Game.Delta : Game.RealDelta);

    /// A timeline plays it from now on.
    internal void HandOver() => Beginnings++;

    /// Writes what holds at this time, counted from the beginning of the delay.
    internal void Place(double time)
    {
        if (time < _delay && !_written)
            return;
        _written = true;
        // In a timeline that plays several rounds it has ended before, and plays again.
        Running = true;
        var (round, part) = RoundAt(time - _delay);
        Write(round, _back && round % 2 == 1 ? 1 - part : part);
    }

    internal void End(bool finished)
    {
        if (!Running)
            return;
        Running = false;
        var waiting = TakeWaiting();
        Stopped();
        if (finished)
            Guard.CallAll(_done);
        foreach (var wait in waiting)
            wait.TrySetResult();
    }

    private protected virtual void Write(int round, float part) => _set!(Ease.Mix(_from, _to, part));

    private protected virtual void Stopped() { }

    private protected void Begin()
    {
        Running = true;
        Beginnings++;
        RunningTweens.OfRun.Add(this);
    }

    (int Round, float Part) RoundAt(double played)
    {
        if (played < 0 || Seconds <= 0)
            return (0, played < 0 ? 0 : 1);
        var round = (int)(played / Seconds);
        return _times > 0 && round >= _times ? (_times - 1, 1) : (round, (float)(played / Seconds - round));
    }

    IReadOnlyList<TaskCompletionSource> TakeWaiting()
    {
        var waiting = _waiting;
        _waiting = null;
        return waiting ?? (IReadOnlyList<TaskCompletionSource>)[];
    }
}

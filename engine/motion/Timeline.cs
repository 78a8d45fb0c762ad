namespace Engine;

/// Plays tweens and calls at their times, as one motion. Fill it in the frame in which it is made.
public sealed class Timeline : Tween
{
    readonly List<Mark> _marks = [];
    double _length;
    double _at = -1;
    int _round;

    public Timeline(Node? owner = null, Clock clock = Clock.Game) : base(owner, clock) => Begin();

    private protected override double Seconds => _length;

    /// From now on the tween ends with the timeline; stopped alone, it would go on in the next frame.
    /// One without any length has written its value already: use a call instead.
    public Timeline At(float time, Tween tween)
    {
        if (double.IsInfinity(tween.Length))
            throw new ArgumentException("An endless tween cannot be part of a timeline; start it in a call.");
        if (!tween.Running)
            return this;
        tween.HandOver();
        return Add(new(time, tween, null));
    }

    public Timeline At(float time, Action call) => Add(new(time, null, call));

    public Timeline Then(Tween tween) => At((float)_length, tween);

    /// Follows what is there so far, in each round.
    public override Timeline Then(Action call) => At((float)_length, call);

    public Timeline Rest(float seconds)
    {
        _length += seconds;
        return this;
    }

    private protected override void Write(int round, float part)
    {
        if (round > _round)
            EndRound();
        _round = round;
        GoTo(Ease.At(part) * _length);
    }

    private protected override void Stopped()
    {
        foreach (var mark in _marks)
            mark.Tween?.Stop();
    }

    void EndRound()
    {
        if (GoesBack)
        {
            GoTo(_round % 2 == 0 ? _length : 0);
            return;
        }
        GoTo(_length);
        GoTo(0);
    }

    void GoTo(double time)
    {
        var from = _at;
        if (time >= from)
        {
            _at = time;
            Forwards(from, time);
        }
        else
        {
            // Calls at the very beginning come again in the next round.
            _at = time <= 0 ? -1 : time;
            Back(from, time);
        }
    }

    void Forwards(double from, double to)
    {
        for (var i = 0; i < _marks.Count && _marks[i].Time <= to + Hair && Running; i++)
        {
            var mark = _marks[i];
            if (mark.Time > from + Hair && mark.Call != null)
                Guard.Call(mark.Call);
            if (mark.Tween is not { Abandoned: false } tween || mark.End <= from + Hair)
                continue;
            tween.Place(Math.Min(to - mark.Time, tween.Length));
            if (to >= mark.End - Hair)
                tween.End(finished: true);
        }
    }

    void Back(double from, double to)
    {
        for (var i = _marks.Count - 1; i >= 0 && Running; i--)
            if (_marks[i] is { Tween: { Abandoned: false } tween } mark && mark.Time < from && mark.End > to)
                tween.Place(Math.Max(to - mark.Time, 0));
    }

    Timeline Add(Mark mark)
    {
        var place = _marks.FindIndex(other => other.Time > mark.Time);
        _marks.Insert(place < 0 ? _marks.Count : place, mark);
        _length = Math.Max(_length, mark.End);
        return this;
    }

    readonly record struct Mark(double Time, Tween? Tween, Action? Call)
    {
        public double End => Time + (Tween?.Length ?? 0);
    }
}

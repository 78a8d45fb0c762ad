namespace Olvix;

/// Counts down to a moment, or tells how long ago it was.
public sealed class TimerText : Label
{
    DateTime? _targetDateTime;
    bool _didOnFinishCallback;
    double _nextUpdate;

    /// The key of a text with a place for the time. Empty: the time alone.
    public string I2Term { get; init; } = "";
    public string I2TimeIdentifier { get; init; } = "{0}";

    /// Tells the time since the moment instead of the time until it.
    public bool MeasureTimeSince { get; init; }

    /// The key of what stands there in the end.
    public string TimerCompleteTerm { get; init; } = "Finished";

    /// Puts it where the time was, instead of showing it alone.
    public bool ShowTermOnFinished { get; init; }

    /// Off for what ends with the day of the player's own calendar.
    public bool ServerTime { get; init; } = true;

    /// Called once for each moment that is reached.
    public Action? OnFinished { get; set; }

    public TimeSpan TimeSpan => (_targetDateTime ?? DateTime.MinValue) - (ServerTime ? OlvixApi.AssumedBackendTime : DeviceClock.Local);

    bool StandsAlone => I2Term == "" || I2TimeIdentifier == "";

    public void Init(DateTime target)
    {
        _didOnFinishCallback &= target == _targetDateTime;
        _targetDateTime = target;
        UpdateTimeText();
    }

    public void UpdateTimeText()
    {
        if (_targetDateTime != null)
            Text = MeasureTimeSince ? TimeSince(-TimeSpan) : TimeLeft(TimeSpan);
    }

    protected override void Appeared() => _nextUpdate = 0;

    /// Not in `Appeared`: a row that is used again appears before it gets its new moment, and the old one must not end once more.
    protected override void LateUpdate()
    {
        if (Game.RealTime < _nextUpdate)
            return;
        _nextUpdate = Game.RealTime + 0.5;
        UpdateTimeText();
    }

    string TimeSince(TimeSpan span) =>
        span.TotalMinutes <= 1 ? Terms.Get("Recently")
        : StandsAlone ? span.ToASimplerReadableString()
        : Around(span.ToASimplerNoSecondsReadableString());

    string TimeLeft(TimeSpan span)
    {
        if (span > TimeSpan.Zero)
        {
            _didOnFinishCallback = false;
            return Around(span.ToASimplerReadableString());
        }
        if (!_didOnFinishCallback)
        {
            _didOnFinishCallback = true;
            Guard.CallAll(OnFinished);
        }
        var end = Terms.Get(TimerCompleteTerm);
        return ShowTermOnFinished ? Around(end) : end;
    }

    string Around(string time) => StandsAlone ? time : Terms.OrText(I2Term).Replace(I2TimeIdentifier, time);
}

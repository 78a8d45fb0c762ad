namespace Olvix;

/// A sentence that counts down to a moment of the service's clock, once a second. The game's own countdowns are `TimerText`s.
public class VistrelTimer : Label
{
    DateTime _targetDateTime;
    Routine? _updating;

    /// The key of the text round the time.
    public string TimerTerm { get; init; } = "Timer";

    /// The place of the time in it. Empty: the time follows the text.
    public string TimerTermIdentifier { get; init; } = "{0}";
    public string TimerCompleteTerm { get; init; } = "Ended";

    public virtual TimeSpan RemainingTime => _targetDateTime - OlvixApi.AssumedBackendTime;

    public virtual void Init(DateTime target)
    {
        _targetDateTime = target;
        if (Shown)
            Begin();
    }

    public virtual async Task UpdateTimerLoop(float updateInterval, CancellationToken token)
    {
        while (true)
        {
            // Asked first, so that the last text is always the one for the end.
            var over = RemainingTime <= TimeSpan.Zero;
            UpdateTimeText();
            if (over)
                return;
            await Game.Seconds(updateInterval, token);
        }
    }

    public virtual void UpdateTimeText()
    {
        var remaining = RemainingTime;
        if (remaining <= TimeSpan.Zero)
        {
            Text = Terms.OrText(TimerCompleteTerm) is { Length: > 0 } end ? end : "0";
            return;
        }
        var time = remaining.ToASimplerReadableString();
        var around = Terms.OrText(TimerTerm);
        Text = around == "" ? time : TimerTermIdentifier == "" ? $"{around} {time}" : around.Replace(TimerTermIdentifier, time);
    }

    public virtual void ResetCoroutine()
    {
        _updating?.Stop();
        _updating = null;
    }

    protected override void Appeared()
    {
        if (RemainingTime > TimeSpan.Zero)
            Begin();
        else
            // A row that is used again appears before it is told its new moment.
            Text = "";
    }

    protected override void Disappeared() => ResetCoroutine();

    void Begin()
    {
        ResetCoroutine();
        _updating = Run(token => UpdateTimerLoop(1, token));
    }
}

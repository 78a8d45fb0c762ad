namespace Tallymar;

/// Moves a bar from share to share, one after the other. When the share begins anew, the bar first fills up: a level is done.
public sealed class FillSetProgressAnimated(Node runner, Func<float> getFill, Action<float> setFill) : ISetProgress
{
    readonly Queue<float> _waiting = [];
    Routine? _moving;

    public float Duration { get; init; } = 0.2f;

    /// Whether a bar that has filled up begins anew.
    public bool ResetOnFull { get; init; } = true;

    public void SetProgress(float t)
    {
        if (!runner.Shown)
        {
            SetFill(t);
            return;
        }
        if (!_waiting.Contains(t))
            _waiting.Enqueue(t);
        if (_moving is not { Running: true })
            _moving = runner.Run(Move);
    }

    public void SetFill(float t)
    {
        _moving?.Stop();
        _waiting.Clear();
        setFill(t);
    }

    async Task Move(CancellationToken token)
    {
        while (_waiting.TryDequeue(out var target))
            await MoveTo(target, token);
    }

    async Task MoveTo(float target, CancellationToken token)
    {
        var from = getFill();
        var fills = from > 0 && target is >= 1 or 0;
        if (!fills && from > target)
        {
            await Game.Delay(100, token);
            from = 0;
        }
        var move = new Tween(runner, from, fills ? 1 : target, Duration, setFill, Ease.Linear);
        try
        {
            await move.Ended.WaitAsync(token);
        }
        finally
        {
            move.Stop();
        }
        if (fills && ResetOnFull)
            setFill(0);
    }
}

namespace Tallymar;

/// Moves a bar from share to share, one after the other. For a share of 0 or 1 a bar that has begun fills up: a level is done.
/// For any other that is smaller than before it begins anew.
public sealed class ImageFillSetProgressAnimated(Node image, Func<float> getFill, Action<float> setFill) : ISetProgress
{
    const float PauseBeforeFallingBack = 0.1f;

    readonly Queue<float> _waiting = [];
    Routine? _moving;
    float _target;

    public ImageFillSetProgressAnimated(Image image) : this(image, () => image.Fill, fill => image.Fill = fill)
    {
    }

    public ImageFillSetProgressAnimated(Bar bar) : this(bar, () => bar.Value, fill => bar.Value = fill)
    {
    }

    /// The bar moves only while this is shown; the bar itself, unless set.
    public Node CoroutineRunner { get => field ?? image; init; }

    public float Duration { get; init; } = 0.2f;

    /// Whether a bar that has filled up begins anew.
    public bool ResetOnFull { get; init; } = true;

    public void SetProgress(float t)
    {
        if (!image.Shown)
        {
            SetFill(t);
            return;
        }
        // Counters tell the same share again whenever they draw themselves.
        if (!_waiting.Contains(t))
            _waiting.Enqueue(t);
        if (_moving is not { Running: true } && CoroutineRunner.Shown)
            _moving = CoroutineRunner.Run(Move);
    }

    /// At once, for what is complete already.
    public void SetFill(float t)
    {
        _moving?.Stop();
        _waiting.Clear();
        _target = t;
        setFill(t);
    }

    /// A bar that is on its way to an older share jumps to the newest.
    public void Reset()
    {
        var newest = _waiting.LastOrDefault(_target);
        _waiting.Clear();
        if (newest != _target)
            SetFill(newest);
    }

    async Task Move(CancellationToken token)
    {
        while (_waiting.TryDequeue(out var target))
            await MoveTo(_target = target, token);
    }

    async Task MoveTo(float target, CancellationToken token)
    {
        var from = getFill();
        var fills = from > 0 && target is >= 1 or 0;
        if (!fills && from > target)
        {
            await Game.Seconds(PauseBeforeFallingBack, token);
            from = 0;
        }
        var move = new Tween(image, from, fills ? 1 : target, Duration, setFill, Ease.Linear);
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

namespace Olvix;

/// A toast that explains something in a sentence, with or without a picture.
public sealed class TooltipToast : Toast
{
    const float LeastWidth = 200, MostWidth = 950, MostWidthWithIcon = 650;
    const float OpenSeconds = 6;

    readonly Label _messageText = new() { Style = ToastBox.TextStyle, Wrap = true, Align = Align.Center };
    readonly Image _tooltipImage = new() { Height = 110, Fit = Fit.Inside, DieCut = true, Solid = false };
    readonly StateChanger<TooltipType> _tooltipType;
    Routine? _closeTimer;
    bool _timed;

    public TooltipToast()
    {
        ContentTransform.Add(_tooltipImage);
        ContentTransform.Add(_messageText);
        _tooltipType = new(new SetEnabledStateSwitcher(_tooltipImage, false, true));
    }

    public enum TooltipType
    {
        Regular = 0,
        Icon = 1,
    }

    /// The text may hold tags. `up` is where the arrow points: the box then hangs below the point.
    /// A tooltip has no title, so `titleTextTerm` is not shown. A timed one closes by itself.
    public void Init(string text, Vector3 fromPosition, bool up, string? titleTextTerm = null, bool timed = false)
    {
        _tooltipType.SetState(TooltipType.Regular);
        Fill(text, MostWidth, fromPosition, up, timed);
    }

    /// Always stands above the point.
    public void Init(string text, Vector3 fromPosition, Picture icon, bool timed = false)
    {
        _tooltipType.SetState(TooltipType.Icon);
        _tooltipImage.Picture = icon;
        Fill(text, MostWidthWithIcon, fromPosition, up: false, timed);
    }

    public override Task Show(CancellationToken token)
    {
        _closeTimer?.Stop();
        var showing = base.Show(token);
        if (_timed && Shown)
            CloseTimer().Forget();
        return showing;
    }

    /// Each showing has its own full time.
    public Task CloseTimer()
    {
        _closeTimer?.Stop();
        _closeTimer = Run(async token =>
        {
            await Game.Seconds(OpenSeconds, token);
            if (IsVisible)
                await Hide(default);
        });
        return _closeTimer.Ended;
    }

    void Fill(string text, float mostWidth, Vector3 fromPosition, bool up, bool timed)
    {
        _messageText.Markup = text;
        var wanted = _messageText.Measure(float.PositiveInfinity).X + ContentTransform.Padding.Across;
        ContentTransform.Width = Math.Clamp(MathF.Ceiling(wanted), LeastWidth, mostWidth);
        InitPosition(ContentTransform.Width, fromPosition, up);
        _timed = timed;
    }
}

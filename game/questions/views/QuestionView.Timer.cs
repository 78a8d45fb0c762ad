namespace Wendlow;

/// The countdown: the card's edge fills, the seconds stand above it, and the last ones turn red and can be heard.
partial class QuestionView
{
    const float FinalCountdown = 5.2f;
    const string CountdownSound = "Countdown";

    static readonly SKColor StartTimerColor = Hues.Gold, EndTimerColor = Hues.Alert;

    readonly TimerBadge _timer = new() { Anchor = Anchor.Top, Pivot = new(0.5f), Offset = new(0, -CardTop), Size = new(116), Scale = Vector2.Zero };
    double _realtimeLimit;
    float _timeLimit;
    bool _timerActive, _timerFinalCountDownActive;
    Routine? _timerLoop;

    /// `realTimeLimit` is the moment in real time at which its `timeLimit` seconds are over.
    public void StartTimer(double realTimeLimit, float timeLimit)
    {
        if (_timerActive)
            return;
        _timerActive = true;
        _realtimeLimit = realTimeLimit;
        _timeLimit = timeLimit;
        _timerLoop?.Stop();
        _timerLoop = Run(TimerLoop);
        _timer.StopMoves();
        _timer.ScaleTo(1, 0.3f, Ease.OutBack, delay: 0.3f);
    }

    public void StopTimer()
    {
        if (_timerFinalCountDownActive && AudioManager.IsCreated)
            AudioManager.Instance.StopAudioClip(CountdownSound);
        _timerFinalCountDownActive = false;
        _timerActive = false;
    }

    public async Task TimerLoop(CancellationToken token)
    {
        while (_timerActive)
        {
            var remaining = (float)Math.Max(0, _realtimeLimit - Game.RealTime);
            ShowTime(remaining);
            if (remaining == 0)
                StopTimer();
            await Game.NextFrame(token);
        }
    }

    public void TimerTextYoYo(float scale)
    {
        _timer.Number.ScaleTo(scale, 0.15f, Ease.OutBack, delay: 0.15f).Then(() => _timer.Number.ScaleTo(1, 0.15f, Ease.InBack, delay: 0.2f));
    }

    void ShowTime(float remaining)
    {
        var outline = _questionItemView.TimerOutline;
        var final = remaining <= FinalCountdown;
        outline.Fill = 1 - Math.Clamp(remaining / _timeLimit, 0, 1);
        if (final)
            outline.Color = Calc.Blend(EndTimerColor, StartTimerColor, remaining / FinalCountdown);
        if (_timer.Show((int)MathF.Ceiling(remaining), final ? outline.Color : Hues.Go) && final)
            TimerTextYoYo(1.15f);
        if (!final || _timerFinalCountDownActive)
            return;
        _timerFinalCountDownActive = true;
        new PlayAudioTriggerEffect(CountdownSound).Trigger();
    }

    void HideTimer()
    {
        _timer.StopMoves();
        _timer.ScaleTo(0, 0.3f, Ease.InBack);
        _questionItemView.TimerOutline.Fill = 0;
    }

    sealed class TimerBadge : Node2D
    {
        SKColor _tone;

        public TimerBadge() => Add(Number);

        public Label Number { get; } = new() { Align = Align.Center };

        /// True when it is another number than before.
        public bool Show(int seconds, SKColor tone)
        {
            if (tone != _tone)
                Number.Style = Fonts.Title.In(SKColors.White, tone.Deep(0.62f));
            Paint(ref _tone, tone);
            var text = seconds.ToString();
            var changed = text != Number.Text;
            Number.Text = text;
            return changed;
        }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2, Hues.Paper);
            canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2 - 9, _tone);
        }
    }
}

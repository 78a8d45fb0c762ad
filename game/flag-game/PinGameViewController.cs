namespace Wendlow;

/// Five flags, one minute, and an IQ that rises with every flag that lands on its country, and faster in a row. The answer is whether she has won.
public sealed class PinGameViewController : ManagedResultViewController<bool, PinGameView>, IHUDFilter
{
    public const int CorrectReward = 12, MistakePenalty = 5, IqTopCap = 200, IqBottomCap = 60, BaseIq = 90;

    const int CorrectAnswerGoal = 5, LongestBonus = 4;
    const float TimerDuration = 60;

    /// Seconds in which the button that gives up takes no click. Whoever has hurried through a feast may still be clicking there.
    const float LeastPlay = 1.5f;

    int _iq;
    int _cachedIq;
    int _correctAnswers;
    int _streak;
    double _timerStartTime;
    Routine? _timerTask;

    public IReadOnlyList<PinGameCountry> PinGameCountries { get; set; } = [];

    /// The round may be a prize from elsewhere. It is used up with the result, so whoever quits before plays it the next time.
    public IItemFactory Round { get; set; } = null!;

    /// Names what is paid. How much follows from the IQ.
    public RemoteJsonItemBundle Reward { get; set; } = null!;
    public HowToPlayViewController HowToPlayViewController { get; set; } = null!;
    public BoardViewController BoardViewController { get; set; } = null!;

    public bool Won => _correctAnswers >= CorrectAnswerGoal;

    float Elapsed => (float)(Game.RealTime - _timerStartTime);

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    public override void InitView(PinGameView view)
    {
        _timerTask = null;
        _streak = 0;
        _iq = BaseIq;
        _cachedIq = BaseIq;
        _correctAnswers = 0;
        view.Init(PinGameCountries);
        foreach (var flag in view.Pool.GetItemViews())
            flag.SetOnDrop(OnDropAction);
        UpdateVisuals();
    }

    public void OnDropAction(bool correct)
    {
        _correctAnswers += correct ? 1 : 0;
        _streak = correct ? _streak + 1 : 0;
        _iq = Math.Clamp(_iq + ComputeIqDelta(correct, Elapsed), IqBottomCap, IqTopCap);
        UpdateVisuals();
        CheckWin();
        _cachedIq = _iq;
    }

    /// Haste earns nothing. `_streak` already counts the flag that has just been dropped.
    public int ComputeIqDelta(bool correct, float elapsedSeconds) =>
        correct ? (int)MathF.Round(CorrectReward * (1 + 0.25f * Math.Clamp(_streak - 1, 0, LongestBonus))) : -MistakePenalty;

    public void CheckWin()
    {
        if (Won)
            Close();
    }

    public void UpdateVisuals()
    {
        var next = View.GetCurrentCountry(_correctAnswers);
        View.CountryName.Text = next == null ? "" : Terms.Get(next.Code);
        View.CorrectAnswersText.Text = next == null ? Terms.Get("Done") : $"{Terms.Get("PinGame/PlaceFlag")} {_correctAnswers}/{CorrectAnswerGoal}";
        View.SetIqText(_cachedIq, _iq);
        View.SetStreakText(_streak, CorrectAnswerGoal);
    }

    public async Task Timer(CancellationToken token)
    {
        _timerStartTime = Game.RealTime;
        while (!IsClosing)
        {
            var remaining = Math.Clamp(TimerDuration - Elapsed, 0, TimerDuration);
            // The sound lasts five seconds: begun later, it would outlast the game.
            if (remaining is > 5 and <= 5.5f && !AudioManager.Instance.AudioIsPlaying(View.TimerSFX))
                AudioManager.Instance.PlayAudioClip(View.TimerSFX);
            View.TimerSlider.Value = remaining / TimerDuration;
            View.TimerSlider.Tone = View.TimerGradient(1 - View.TimerSlider.Value);
            if (remaining <= 0)
                Close();
            else
                await Game.NextFrame(token);
        }
    }

    protected override async Task<bool> InternalPush(FlowStack stack, PinGameView view, CancellationToken token)
    {
        await stack.Push(HowToPlayViewController);
        using var deaf = Flow.HoldBackKey();
        BoardViewController.StopCityAudio();
        // The feast of the level that brings the game has turned the music down.
        AudioManager.Instance.SetMusicFade(1);
        try
        {
            await Play(view, token);
            var won = Won;
            if (Wallet.Economy.AmountOf(Round) > 0)
                Wallet.Spend(Round.Create(1), "Pin game");
            await view.ResultView.ResultView(won, _iq, Reward.GetEconomyItems(Wallet.Economy));
            return won;
        }
        finally
        {
            if (!Game.RunToken.IsCancellationRequested)
            {
                Silence(view);
                BoardViewController.StartCityAudio();
            }
        }
    }

    static void Silence(PinGameView view)
    {
        AudioManager.Instance.StopAudioClip(view.MusicSFX);
        AudioManager.Instance.StopAudioClip(view.TimerSFX);
    }

    async Task Play(PinGameView view, CancellationToken token)
    {
        await view.WaitForCountdown();
        view.AnimateAndEnableFlagLayout(PinGameView.RowSeconds);
        _timerTask = view.Run(Timer);
        view.CloseButton.ChangeMeaning(LeastPlay);
        while (!IsClosing)
        {
            using var actions = new FlowActions(token, backEnabled: false);
            actions.Add(new FlowAction(view.CloseButton.OnClickAsync, Close));
            await actions.OnInvokeAsync();
        }
        _timerTask?.Stop();
        view.EndPlay();
        await Flow.SkippableDelay(1, Game.RunToken);
        Silence(view);
    }
}

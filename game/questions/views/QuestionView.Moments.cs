namespace Wendlow;

/// What the screen says and shows beside the question: how the answer was, and the great moments of a job.
partial class QuestionView
{
    readonly Ribbon _verdict = new() { Anchor = Anchor.Top, Pivot = new(0.5f), Offset = new(0, -CardTop - 10) };
    readonly EarnedStrip _earned = new() { Anchor = Anchor.Top, Offset = new(0, -FootTop - 6) };
    // Not over the answers, since one of them may only now turn out to be right.
    readonly HeadlineBand _headline = new(seconds: 1.8f, size: 96) { Anchor = Anchor.Top, Size = new(Canvas.Width, 300) };

    // Beside a wide card it takes the flag's place. In an upright window only the foot is free in every kind of question.
    readonly Node2D _reportNote = new() { Anchor = Anchor.Top, Size = default };

    // It lies over the header, which says the same, since the question is being read meanwhile.
    readonly HeadlineBand _typeSplash = new(seconds: 1.5f, size: 76) { Anchor = Anchor.Top, Size = new(Canvas.Width, 156) };

    // They come from behind the card, and so cover nothing that is read.
    readonly Particles _confetti = new(Bursts.Confetti with { Spread = 200 }) { Anchor = Anchor.Top, Offset = new(0, -AnswersTop + 300) };
    readonly Particles _moneyExplosion = new(Bursts.Money) { Anchor = Anchor.Top, Offset = new(0, -CardTop) };

    public ITriggerEffect? CorrectAnswerTriggerEffect { get; set; }
    public ITriggerEffect? WrongAnswerTriggerEffect { get; set; }
    public ITriggerEffect? CorrectAnswerTriggerEffectLandmark { get; set; }
    public ITriggerEffect? WrongAnswerTriggerEffectLandmark { get; set; }
    public ITriggerEffect? CompletedJobEffect { get; set; }

    /// Says that the answer was right, and in the place of the shields what it has brought.
    public void ShowRight(int knowledge)
    {
        ShowVerdict("Question/Right", Hues.Go);
        // The job's token flies behind what is said about it.
        _headline.Layer = Layers.Confetti;
        var cash = RewardQuantityViewPool.ItemViews.Any(row => row.Amount > 0) && _earned.Rewards.Active;
        if (!cash && knowledge <= 0)
            return;
        _boosters.Alpha = 0;
        _earned.Show(knowledge);
    }

    /// Called before a screen comes that has a button in the place of the strip.
    public void HideEarned() => _earned.Active = false;

    /// Shows which one would have been right.
    public void ShowWrong(AnswerItemView right, string verdictTerm)
    {
        Lock(right);
        right.SetState(QuestionAnswerState.Correct);
        _questionItemView.InitReward(null);
        ShowVerdict(verdictTerm, Hues.Alert);
        // A second chance may be offered over it.
        _headline.Layer = 0;
    }

    /// The flag only marks the question, so the player is told when she can say more.
    public void ConfirmReport() => _reportNote.Explain(Terms.Get("ReportQuestion/Noted"), rise: 0, scale: 1);

    public async Task ShowQuestionTypeSplash(string title, float delay, CancellationToken token)
    {
        _typeSplash.Title.SetText(title);
        // A second line says what stands below the header, and covers that too.
        _typeSplash.Offset = new(0, title.Contains('\n') ? -30 : 0);
        await Game.Seconds(delay, token).Quiet();
        if (!token.IsCancellationRequested)
            await Task.WhenAll(_typeSplash.Show(token), Game.Seconds(_typeSplash.ShowClip!.Length, token));
    }

    public async Task ShowCheckpointAnimation()
    {
        new PlayAudioTriggerEffect("CheckpointLandmark").Trigger();
        SetAndAnimateTitle($"{Terms.Get("Checkpoint")}\n{Terms.Get("Reached")}");
        await Game.Seconds(2);
        if (Shown)
            ShowMoneyExplosion();
    }

    public void SetAndAnimateTitle(string text)
    {
        _headline.Title.SetGraphics(BigHeaderText.Golden);
        _headline.Title.SetText(text);
        _headline.Show(default).Forget();
        _headline.Title.Animate(0.6f);
    }

    public void ShowMoneyExplosion() => _moneyExplosion.Play();

    void InitEffects()
    {
        var right = new PlayAudioTriggerEffect("Right");
        // In a long run the confetti would still fall on the next question.
        CorrectAnswerTriggerEffect = new MultiTriggerEffect(right, new EventTriggerEffect(() =>
        {
            if (!JobProgress.Active)
                _confetti.Play();
        }));
        CorrectAnswerTriggerEffectLandmark = right;
        WrongAnswerTriggerEffect = new PlayAudioTriggerEffect("Wrong");
        WrongAnswerTriggerEffectLandmark = new MultiTriggerEffect(WrongAnswerTriggerEffect, new EventTriggerEffect(() => _cardPlace.ShakeAngle(2, 0.4f)));
        CompletedJobEffect = new MultiTriggerEffect(new PlayAudioTriggerEffect("JobCompletion"), new ParticleTriggerEffect(_confetti), Headline("Completed!"));
    }

    EventTriggerEffect Headline(string term) => new(() => SetAndAnimateTitle(Terms.Get(term)));

    /// Texts that are seen often come in several versions.
    void ShowVerdict(string term, SKColor tone)
    {
        HideTimer();
        _verdict.StopMoves();
        _verdict.Text = Game.Chance.Pick(Terms.Get(term).Split('|'));
        _verdict.Tone = tone;
        _verdict.Active = true;
        _verdict.Scale = new(0.4f);
        _verdict.Unfolded = 0;
        _verdict.ScaleTo(1, 0.3f, Ease.OutBack);
        _ = new Tween(_verdict, 0, 1, 0.2f, part => _verdict.Unfolded = part, delay: 0.1f);
    }
}

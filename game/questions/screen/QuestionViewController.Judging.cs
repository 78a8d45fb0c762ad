namespace Wendlow;

/// What an answer leads to: a little feast, a shield that forgives, or the right answer to learn from.
partial class QuestionViewController
{
    /// The first shield that helps a player is explained.
    const string SeenShieldTooltip = "SeenShieldTooltip";

    /// Seconds in which the player reads the answer that she has missed.
    const float Revealed = 1.5f;

    const float KnowledgeFlight = 0.7f;

    bool _currentQuestionAnswered;

    public TooltipViewController TooltipViewController { get; set; } = null!;

    /// Hears at once what a right answer has earned, so that it can be paid before the show. Each run begins without.
    public Action<List<IEconomyItem>>? Earned { get; set; }

    bool IsLandmark => _questionType == QuestionType.LandmarkQuestion;

    /// Ends with the next question, or with the same one when the answer is forgiven.
    public async Task ClickedAnswer(AnswerItemView item, CancellationToken token)
    {
        if (item.Attempted || _questionTimerExpired || _currentQuestionAnswered)
            return;
        WendlowManager.DataManager.AddRecentQuestion(CurrentQuestion);
        var answer = _answerIndices[item.Index] + 1;
        Guard.Call(() => TrackingListener?.OnQuestionAnswered(_questionType, CurrentQuestion.QuestionId, _jobItemConfig?.Id ?? -1, answer));
        View.Lock(item);
        TooltipViewController.HideTooltip();
        await (item.Index == _correctAnswer ? AnsweredRight(item, token) : AnsweredWrong(item, token));
    }

    /// Learned at once; it flies when `after` has ended. The bar waits for it, also while the screen is leaving.
    public async Task AddCityKnowledge(Node item, Task? after = null)
    {
        if (GetCityKnowledgeReward() is not { Amount: not 0 } reward)
            return;
        _economy.PauseItemUpdatedCallbacks(_cityConfig.CityKnowledgeConfig);
        _economy.AddItem(reward);
        await (after ?? Task.CompletedTask).Settled();
        await EconomyManager.Instance.AnimateCollection(reward, item, default, Game.RunToken, KnowledgeFlight, overrideVisualHandle: CollectVisualsHandle);
    }

    async Task AnsweredRight(AnswerItemView item, CancellationToken token)
    {
        (IsLandmark ? View.CorrectAnswerTriggerEffectLandmark : View.CorrectAnswerTriggerEffect)?.Trigger();
        _currentQuestionAnswered = true;
        CorrectAnswers++;
        CancelTimer();
        Earned?.Invoke(GetEarnedRewards(CorrectAnswers));
        if (HasJob)
            EarnCheckpoint();
        var teaches = _questionType == QuestionType.CityQuestion;
        ShowEarnedCash(View);
        View.ShowRight(teaches ? GetCityKnowledgeReward()?.Amount ?? 0 : 0);
        var seen = Seen();
        if (teaches)
            AddCityKnowledge(item, after: seen).Forget();
        await seen;
        await Game.Seconds(teaches ? 0.35f : 0.05f, token);
        await NextQuestion(View, failed: false, first: false);

        async Task Seen()
        {
            await item.Clicked(QuestionAnswerState.Correct);
            await Game.Seconds(0.5f, token);
        }
    }

    async Task AnsweredWrong(AnswerItemView item, CancellationToken token)
    {
        TriggerWrongEffect();
        await item.Clicked(QuestionAnswerState.Incorrect);
        if (!CurrentQuestion.UsedBoosterOnThisQuestion)
            await UseShield();
        if (_redoTokens > 0)
        {
            await Retry(item);
            return;
        }
        _currentQuestionAnswered = true;
        Reveal("Question/Wrong");
        if (HasJob)
            await AnnoyBoss(pause: 0.8f, token);
        if (_stillHasJob)
            await Game.Seconds(Revealed, token);
        else
            View.JobProgress.SetProgressAmount(CheckpointLevel, rollback: true).Forget();
        await NextQuestion(View, failed: true, first: false);
    }

    async Task Retry(AnswerItemView item)
    {
        _redoTokens--;
        item.SetState(QuestionAnswerState.Hidden);
        if (Preferences.Player.Int(SeenShieldTooltip) != 1)
        {
            await TooltipViewController.ShowTooltip(Terms.Get("ShieldTooltip"), View.BelowBoosters, up: true, timed: true);
            Preferences.Player.Set(SeenShieldTooltip, 1);
        }
        View.Unlock();
    }

    void Reveal(string verdict)
    {
        CancelTimer();
        View.ShowWrong(CorrectCard!, verdict);
    }

    void TriggerWrongEffect() => (IsLandmark ? View.WrongAnswerTriggerEffectLandmark : View.WrongAnswerTriggerEffect)?.Trigger();
}

namespace Wendlow;

/// What an answer leads to: a little feast, a shield that forgives, or the right answer to learn from.
partial class QuestionViewController
{
    /// A new player reads what shields are for, until one has helped her.
    const string SeenShieldTooltip = "SeenShieldTooltip";

    /// Seconds in which the player sees how it was. A tap goes on at once.
    const float AfterRight = 0.9f, AfterWrong = 1.5f;

    /// Those that fill up again are used first.
    ScriptableObjectItemConfig[] ShieldTypes => [Assets.Items.ShieldItemConfig, Assets.Items.NoCapShieldItemConfig];

    int Shields => ShieldTypes.Sum(Wallet.Economy.AmountOf);

    async Task<bool> ClickedAnswer(AnswerItemView answer)
    {
        if (answer.Attempted)
            return false;
        WendlowManager.DataManager.AddRecentQuestion(CurrentQuestion);
        var chosen = _answerIndices[answer.Index];
        Guard.Call(() => TrackingListener?.OnQuestionAnswered(QuestionType, CurrentQuestion.QuestionId, _job?.Id ?? -1, chosen + 1));
        if (chosen == 0)
        {
            await Celebrate(answer);
            return true;
        }
        View.Lock(answer);
        new PlayAudioTriggerEffect("Wrong").Trigger();
        await answer.Clicked(QuestionAnswerState.Incorrect);
        if (await UseShield())
        {
            answer.SetState(QuestionAnswerState.Hidden);
            View.Unlock();
            return false;
        }
        await Reveal("Question/Wrong");
        return true;
    }

    async Task<bool> TimeOver()
    {
        new PlayAudioTriggerEffect("Wrong").Trigger();
        await Reveal("Question/TimeOver");
        return true;
    }

    async Task Celebrate(AnswerItemView answer)
    {
        CancelTimer();
        CorrectAnswers++;
        var knowledge = AddCityKnowledge();
        View.Lock(answer);
        ShowStreak(CorrectAnswers);
        new PlayAudioTriggerEffect("Right").Trigger();
        await answer.Clicked(QuestionAnswerState.Correct);
        View.Card.ShowVerdict(OneOf("Question/Right"), Hues.Go);
        View.Celebrate(EarnedText(knowledge), confetti: _job == null);
        if (_job != null)
            await AnimateProgress();
        await Flow.SkippableDelay(AfterRight, Token);
    }

    async Task Reveal(string verdict)
    {
        CancelTimer();
        var right = View.AnswerViews[_answerIndices.IndexOf(0)];
        View.Lock(right);
        View.Streak = 0;
        View.Card.InitReward(null);
        View.Card.ShowVerdict(OneOf(verdict), Hues.Alert);
        right.SetState(QuestionAnswerState.Correct);
        if (_job != null)
            await LosePatience();
        await Flow.SkippableDelay(AfterWrong, Token);
    }

    /// At most one for each question.
    async Task<bool> UseShield()
    {
        if (CurrentQuestion.UsedBoosterOnThisQuestion || ShieldTypes.Select(type => type.Create(1)).FirstOrDefault(Wallet.Economy.CanRemove) is not { } shield)
            return false;
        CurrentQuestion.UsedBoosterOnThisQuestion = true;
        Wallet.Spend(shield, "Shield");
        if (Preferences.Player.Int(SeenShieldTooltip) != 1)
        {
            await View.ShowShieldTooltip(Token);
            Preferences.Player.Set(SeenShieldTooltip, 1);
        }
        await View.Shields.Use(Shields, View.Card, Token);
        return true;
    }

    /// Learned at once; what flies is only for the eye. Null when there is nothing more to learn.
    IEconomyItem? AddCityKnowledge()
    {
        var reward = QuestionType == QuestionType.CityQuestion ? GetCityKnowledgeReward() : null;
        Wallet.Economy.AddItem(reward);
        return reward;
    }

    /// Whoever knows the city better than before hears of it once.
    async Task CelebrateKnowledge()
    {
        var knowledge = _cityConfig.CityKnowledgeConfig;
        if (QuestionType != QuestionType.CityQuestion || !knowledge.HasClaimableTier(out var goal))
            return;
        var tier = knowledge.CurrentTierIndex(goal);
        knowledge.ClaimTier(tier);
        var screen = Assets.Progression.KnowledgeLevelUpScreen;
        screen.Init(knowledge, goal);
        View.Knowledge.CurrentTierCanvasGroup.Alpha = 0;
        await Stack.Push(screen);
    }

    /// Texts that are seen often come in several versions.
    static string OneOf(string term) => Game.Chance.Pick(Terms.Get(term).Split('|'));
}

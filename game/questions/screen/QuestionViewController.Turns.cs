namespace Wendlow;

/// How a question comes, and how it makes room for the next.
partial class QuestionViewController
{
    /// Seconds.
    const float CardFlight = 1;

    const float TypeSplashDelay = 0.3f;

    /// The questions whose pictures were loaded here, and are given back when the screen closes.
    readonly List<WendlowQuestion> _preloadedHere = [];

    QuestionVariant _questionVariant = QuestionVariant.Default;
    int _answerAmount = 4;

    /// The place of the right answer.
    int _correctAnswer;

    /// For each place, which of the question's answers stands there: 0 is the right one.
    int[] _answerIndices = [];

    AnswerItemView? CorrectCard => View.AnswerViews.FirstOrDefault(card => card.Index == _correctAnswer);

    /// Closes the screen when there is no further question. `failed` is about the one that has just been answered.
    public async Task NextQuestion(QuestionView view, bool failed, bool first)
    {
        CancelTimer();
        if (!first)
        {
            await PutCardAway();
            if (!failed && HasJob)
                await AnimateProgress();
            await view.Disappear();
            _currentQuestionIndex++;
        }
        ShowEarnedCash(view);
        await (HasNextQuestion ? Ask(view, first) : EndRun(view));
    }

    public void SetQuestionVariant(WendlowQuestion question)
    {
        _questionVariant = question.QuestionVariant;
        _answerAmount = _questionVariant == QuestionVariant.TrueFalse ? 2 : 4;
        if (_questionVariant == QuestionVariant.TrueFalse)
            _correctAnswer = int.TryParse(question.CorrectAlternative, out var truth) && truth == 1 ? 0 : 1;
    }

    /// Lays the answers out, still unseen.
    public Task LoadQuestion(WendlowQuestion question)
    {
        SetQuestionVariant(question);
        View.SetQuestionVariant(_questionVariant);
        var isStatement = _questionVariant == QuestionVariant.TrueFalse;
        _answerIndices = isStatement ? [_correctAnswer, 1 - _correctAnswer] : [0, 1, 2, 3];
        if (!isStatement)
            Game.Chance.Shuffle(_answerIndices);
        _correctAnswer = _answerIndices.IndexOf(0);
        foreach (var (place, card) in View.GetQuestionAnswersItemViewPool().GetItemViews(_answerAmount).Index())
            card.Init(isStatement ? null : question.GetAnswerText(_answerIndices[place]), place);
        return Task.CompletedTask;
    }

    async Task Ask(QuestionView view, bool first)
    {
        await LoadQuestion(CurrentQuestion);
        _questionTimerExpired = false;
        _currentQuestionAnswered = false;
        if (_questionType == QuestionType.WorldQuestion)
            view.WorldQuestionFlag.Init(WendlowManager.TempImageCache, _cityConfig.FlagImageURL);
        await FillCard();
        if (first)
            await Game.Seconds(CardFlight, Token);
        PresentCard();
        if (CurrentQuestion.GetQuestionTypeTitle(_questionType, out var title))
            view.ShowQuestionTypeSplash(_questionType == QuestionType.WorldQuestion ? title + ColouredCityName() : title, TypeSplashDelay, Token).Forget();
        await view.Appear();
        Reset();
        StartTimerIfEnabled();
    }

    /// A question whose picture does not come is asked without.
    async Task FillCard()
    {
        var question = CurrentQuestion;
        if (question.PreloadedImage == null && !string.IsNullOrEmpty(question.ImageUrl))
        {
            Log.Info("Preloading image that was not preloaded yet.");
            _preloadedHere.Add(question);
            await question.PreloadImage(WendlowManager.TempImageCache);
            if (question.PreloadedImage == null)
                Log.Error("Failed to preload image: " + question.ImageUrl);
        }
        _questionCardView.Init(question, _typeData, question.PreloadedImage);
        _questionCardView.InitReward(GetQuestionCashReward());
        _questionCardView.FaceDown();
        await _questionCardView.Show(Token);
    }

    string ColouredCityName() => $"<color=#{(uint)_cityConfig.CityColorScheme & 0xFFFFFF:X6}>{_cityConfig.CityName}</color>";

    async Task EndRun(QuestionView view)
    {
        view.HideHeader();
        await ResetAllCards();
        _questionCardView.Hide(Token).Forget();
        view.HideReportButton();
        if (_questionType == QuestionType.CityQuestion)
            await ClaimKnowledge(view);
        Close();
    }

    /// Whoever knows the city better than before hears of it once.
    async Task ClaimKnowledge(QuestionView view)
    {
        var knowledge = _cityConfig.CityKnowledgeConfig;
        if (!knowledge.HasClaimableTier(out var goal))
            return;
        knowledge.ClaimTier(knowledge.CurrentTierIndex(goal));
        _economy.UpdateItem(_economy.GetItem(knowledge)!);
        view.TieredEconomyItemView.CurrentTierCanvasGroup.Alpha = 0;
        view.HideEarned();
        await ShowLevelUp(goal);
        view.TieredEconomyItemView.UpdateStates = true;
    }

    Task ShowLevelUp(float amount)
    {
        LevelUpViewController.Init(_cityConfig.CityKnowledgeConfig, amount);
        return Stack.Push(LevelUpViewController);
    }
}

namespace Wendlow;

/// The questions of the board: asked on a card where the piece lands, and judged afterwards.
partial class BoardViewController
{
    const int StarDestinationAnswerScore = 3;

    /// So many questions are answered before the first film comes between two.
    const int QuestionsWithoutFilm = 6;

    /// Rewards fly once the question is out of their way.
    Task _questionLeaves = Task.CompletedTask;

    public QuestionViewController QuestionScreen { get; set; } = null!;

    public Task LoadQuestionView(QuestionType questionType, CancellationToken token) => LoadQuestionView(questionType, null, token);

    /// Asks the question of this kind that was preloaded, and does what follows from the answer. Without one nothing happens.
    public async Task LoadQuestionView(QuestionType questionType, TileData? tile, CancellationToken token)
    {
        QuestionScreen.InitBoosters(_economy, _dataManager, CurrentCityConfig);
        Func<Task> ask = questionType switch
        {
            QuestionType.CityQuestion => LoadCityQuestion,
            QuestionType.LandmarkQuestion => () => AskAtLandmark(tile, token),
            QuestionType.JobQuestion => () => SearchAndDoJob(tile),
            QuestionType.VSQuestion => () => LoadVSQuestion(tile),
            QuestionType.DailyQuestion => LoadDailyQuestion,
            QuestionType.AttackQuestion => LoadAttackQuestion,
            QuestionType.StarDestinationQuestion => LoadStarDestinationQuestion,
            QuestionType.WorldQuestion => LoadWorldQuestion,
            _ => throw new ArgumentOutOfRangeException(nameof(questionType), questionType, "The board does not ask this."),
        };
        try
        {
            LetTileWait(questionType
                is QuestionType.CityQuestion or QuestionType.VSQuestion or QuestionType.WorldQuestion or QuestionType.StarDestinationQuestion);
            // Landmarks and jobs wait for their questions themselves.
            if (questionType is not (QuestionType.LandmarkQuestion or QuestionType.JobQuestion))
                await Loading(_preloadingTask);
            await ask();
        }
        finally
        {
            LetTileWait(false);
        }
        DressCityCards();
        if (InterstitialAfter(questionType) is { } placement)
            await WendlowManager.RewardedInterstitialsController.TryShowInterstitial(placement, Stack, Token);
    }

    public async Task LoadCityQuestion()
    {
        if (Take(ref _cachedCityQuestion) is not { } question)
            return;
        await PlayQuestion(QuestionType.CityQuestion, question, RewardsFor(question), _cityQuestionImageCache, BoardGame.CityQuestionCards, rewards =>
        {
            UpdateDeck(question, rewards.Count > 0);
            if (rewards.Count > 0)
                RewardAnswer(question, rewards);
        });
    }

    public async Task LoadStarDestinationQuestion()
    {
        if (Take(ref _cachedStarDestinationQuestion) is not { } question)
            return;
        var cards = BoardGame.StarDestinationCards;
        await PlayQuestion(QuestionType.StarDestinationQuestion, question, RewardsFor(question), _starDestinationImageCache, cards, rewards =>
        {
            if (rewards.Count == 0)
                return;
            WendlowUserDataManager.IncreaseCorrectQuestions(question.Difficulty);
            RewardAnswer(question, rewards);
            AccumulatedScore += StarDestinationAnswerScore;
        });
    }

    /// Asks about any city of the world. Nothing fetches this question ahead, so the player waits for it.
    public async Task LoadWorldQuestion()
    {
        // When not even a city's question has come, the service would not answer now either.
        if (_cachedCityQuestion == null)
            return;
        Log.Info("LoadWorldQuestion");
        var city = Game.Chance.Pick(Home.GetCityConfigs());
        if (await _dataManager.GetWorldQuestion(Game.Chance.Pick(city.DifficultyCategories), Locale) is not { } question)
            return;
        QuestionScreen.Init(city);
        List<IEconomyItem> reward = [CurrentCityConfig.WorldQuestionReward.GetEconomyItem()];
        await PlayQuestion(QuestionType.WorldQuestion, question, reward, _cityQuestionImageCache, BoardGame.CityQuestionCards, rewards =>
        {
            if (rewards.Count == 0)
                return;
            WendlowUserDataManager.IncreaseWorldCorrectQuestions();
            RaiseStreak();
            GiveAnswerEventCurrency("Question");
            GiveAnswerRewards(rewards, "Question");
            Quests.CityQuestionsTracker.TriggerQuests();
        });
    }

    /// Asks a city's question over the raid's screen. It counts for deck and quests, and pays nothing.
    public async Task LoadAttackQuestion()
    {
        if (Take(ref _cachedCityQuestion) is not { } question)
            return;
        try
        {
            if (await Ask(QuestionType.AttackQuestion, question, [Items.Cash.Create(0)], BoardGame.CityQuestionCards) is not { } rewards)
                return;
            WendlowUserDataManager.CountRivalQuestion();
            UpdateDeck(question, rewards.Count > 0);
            if (rewards.Count > 0)
                CountForQuests(question);
            AttackOpponentViewController.Answered(rewards.Count > 0);
        }
        finally
        {
            question.UnloadImage(_cityQuestionImageCache);
        }
    }

    /// The home screen makes room for `play`, and rewards wait for its end.
    async Task WhileAsking(WendlowQuestion question, BackgroundImageCache images, Func<Task> play)
    {
        try
        {
            await Home.PublicSuspend(() => _questionLeaves = play());
        }
        finally
        {
            question.UnloadImage(images);
        }
    }

    async Task PlayQuestion(QuestionType type, WendlowQuestion question, List<IEconomyItem> rewards, BackgroundImageCache images, CardStack cards,
        Action<List<IEconomyItem>> judge)
    {
        var wrong = false;
        await WhileAsking(question, images, async () =>
        {
            await question.PreloadImage(images);
            wrong = await Ask(type, question, rewards, cards, Judge) is [];
        });
        if (wrong)
            await OfferLifeBuoy();

        void Judge(List<IEconomyItem> earned)
        {
            WendlowUserDataManager.CountCityQuestion();
            judge(earned);
            if (earned.Count == 0)
                BreakStreak();
        }
    }

    /// A card of the pile turns into the question. None when the screen has ended without an answer, and an empty list for a wrong one:
    /// whoever goes by that passes a reward of amount 0 if nothing is paid.
    /// `judge` gets the same list, after a right answer already at the tap: what she has earned is hers before it is celebrated.
    async Task<List<IEconomyItem>?> Ask(QuestionType type, WendlowQuestion question, List<IEconomyItem> rewards, CardStack cards,
        Action<List<IEconomyItem>>? judge = null)
    {
        List<IEconomyItem>? earned = null;
        QuestionScreen.Init(type, question);
        QuestionScreen.InitRewards(rewards);
        QuestionScreen.Earned = answered =>
        {
            LetTileWait(false);
            judge?.Invoke(answered);
        };
        QuestionScreen.Subject = type switch
        {
            QuestionType.LandmarkQuestion => LandmarkViewController.NextQuestion,
            QuestionType.VSQuestion => Terms.Get("Duel/Rule"),
            _ => null,
        };
        await WithCard(cards, () => QuestionView.CardPlace, darken: true, async card =>
        {
            if (type == QuestionType.WorldQuestion)
                cards.SetCurrentCardBackSprite((int)WendlowCityQuestionDifficulty.General);
            AudioManager.Instance.PlayAudioClip("Whoosh");
            QuestionScreen.Init(cards, [card], null, null);
            earned = await Stack.Push(QuestionScreen);
        }, pause: type == QuestionType.VSQuestion ? DuelCardPause : 0);
        if (earned != null && QuestionScreen.CorrectAnswers == 0)
            judge?.Invoke([]);
        return earned;
    }

    List<IEconomyItem> RewardsFor(WendlowQuestion question) => CurrentCityConfig.CityQuestionRewards.GetQuestionReward(question.Difficulty) ?? [];

    /// The back of a city's card tells how hard its question will be.
    void DressCityCards()
    {
        var cards = BoardGame.CityQuestionCards;
        var coming = WendlowUserDataManager.GetNextQuestionDifficulties(CurrentCityConfig, cards.AnimatedCardCount, CurrentCityConfig.OnboardingCategory);
        // The next one may have been drawn already, before another kind of question took its turn.
        if (_cachedCityQuestion is { } drawn)
            coming[0] = drawn.Difficulty;
        cards.SetBacks([.. coming.Select(difficulty => (int)difficulty)]);
    }

    static string? InterstitialAfter(QuestionType questionType) => questionType switch
    {
        QuestionType.CityQuestion or QuestionType.StarDestinationQuestion when IsInterstitialDue() => RewardedInterstitialsController.PostQuestion,
        QuestionType.VSQuestion when FirebaseManager.GetRemoteConfigBoolValue("post_vs_interstitial_enabled") => RewardedInterstitialsController.PostVS,
        _ => null,
    };

    /// An interval of 0 means never.
    static bool IsInterstitialDue()
    {
        var answered = WendlowUserDataManager.GetCityQuestionsAnswered();
        var interval = FirebaseManager.GetRemoteConfigIntValue("post_question_interstitial_interval");
        return answered >= QuestionsWithoutFilm && interval != 0 && answered % interval == 0
            && FirebaseManager.GetRemoteConfigBoolValue("post_question_interstitial_enabled");
    }

    /// Each question is asked once.
    static WendlowQuestion? Take(ref WendlowQuestion? cached)
    {
        var question = cached;
        cached = null;
        return question;
    }
}

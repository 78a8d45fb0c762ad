/*
 * Keeps one city question ready, asks it or a job question, and settles the answer. `Init` comes
 * first, and again for another city. `PreloadQuestions` fills `_cachedCityQuestion` by way of
 * `_preloadingTask`, and `LoadQuestionView` picks the loader for the kind of question. Both
 * loaders go through `Play`, which asks while the home screen is suspended and hands the rewards
 * to a `Settle`. For a city question an empty list of rewards means a wrong answer.
 */
namespace Wendlow;

/// The questions of the board: fetched while the piece still walks, asked where it lands, and settled afterwards.
public sealed partial class BoardQuestions
{
    readonly BackgroundImageCache _cityQuestionImageCache = new(cacheLocally: true);
    BoardGame _boardGame = null!;
    BoardCamera _boardCamera = null!;
    CardReveal _cardReveal = null!;
    CityConfig _cityConfig = null!;
    /// <summary>
    /// Null until a preload has brought a question, and again as soon as it is asked. Who takes it
    /// out must unload its image.
    /// </summary>
    WendlowQuestion? _cachedCityQuestion;
    /// <summary>
    /// Completed from the start, so that the first call of `PreloadQuestions` gets through.
    /// </summary>
    Task _preloadingTask = Task.CompletedTask;

    public Assets Assets { get; set; } = null!;
    public HomeViewController Home { get; set; } = null!;
    public QuestionViewController QuestionScreen { get; set; } = null!;
    public ReportQuestionViewController ReportScreen { get; set; } = null!;

    public void Init(BoardGame boardGame, BoardCamera boardCamera, CityConfig cityConfig)
    {
        _boardGame = boardGame;
        _boardCamera = boardCamera;
        _cityConfig = cityConfig;
        _cardReveal = new(boardCamera);
        _cachedCityQuestion = null;
        // Lets the new city fetch at once, even while a preload for the old one still runs. That
        // one goes on unobserved and drops its question when it sees that the city has changed.
        _preloadingTask = Task.CompletedTask;
    }

    /// Begins to fetch what may be asked next. Call it before the piece walks.
    public void PreloadQuestions()
    {
        // Calls during a fetch share it. After one that failed or found nothing the next call
        // tries again, and with a question in store `Preload` returns at once.
        if (_preloadingTask.IsCompleted)
            _preloadingTask = Preload();
    }

    /// Asks the question of this kind, and does what follows from the answer. `tile` is where rewards come from.
    public async Task LoadQuestionView(QuestionType questionType, TileData tile, FlowStack stack, CancellationToken token)
    {
        QuestionScreen.Init(_cityConfig);
        await (questionType switch
        {
            QuestionType.CityQuestion => LoadCityQuestion(tile, stack, token),
            QuestionType.JobQuestion => LoadJobQuestion(tile, stack, token),
            _ => throw new ArgumentOutOfRangeException(nameof(questionType), questionType, "The board does not ask this."),
        });
        // Reports come up one screen at a time, after the question has been settled. They are
        // cleared before the first screen opens, so breaking off here does not bring them back
        // after the next question.
        var pending = WendlowManager.DataManager.GetPendingReports();
        WendlowManager.DataManager.ClearPendingReports();
        foreach (var flagged in pending)
            await stack.Push(ReportScreen, flagged);
    }

    async Task Preload()
    {
        if (_cachedCityQuestion != null)
            return;
        // Held in a local because `Init` can replace the field during the awaits below.
        var city = _cityConfig;
        var question = await DrawQuestion(city);
        if (question != null)
            await question.PreloadImage(_cityQuestionImageCache);
        // Meanwhile the player may have flown on.
        if (city == _cityConfig)
            _cachedCityQuestion = question;
        else
            question?.UnloadImage(_cityQuestionImageCache);
    }

    /// A city may begin with questions of its own. Where one of these does not come, a usual one is asked.
    static async Task<WendlowQuestion?> DrawQuestion(CityConfig city)
    {
        // A category of 0 means that the city has no such questions.
        var isOnboarding = city.OnboardingCategory != 0 && !WendlowUserDataManager.CompletedOnboardingQuestions(city.CityId);
        return (isOnboarding ? await WendlowUserDataManager.GetOnboardingQuestion(city) : null)
            ?? await WendlowUserDataManager.GetCityQuestion(WendlowUserDataManager.GetNextQuestionDifficulty(city), city);
    }

    async Task LoadCityQuestion(TileData tile, FlowStack stack, CancellationToken token)
    {
        // Starts a fetch if none runs and no question is in store, so asking also works without an
        // earlier preload. The token ends only the waiting: the fetch itself goes on, and its
        // question can serve the next landing.
        PreloadQuestions();
        await _preloadingTask.WaitAsync(token);
        if (_cachedCityQuestion is not { } question)
            return;
        // Emptied before asking, so that a preload can already fetch the next question. From here
        // on this method owns the image, and the `finally` releases it even when asking fails or
        // is cancelled.
        _cachedCityQuestion = null;
        try
        {
            QuestionScreen.Init(QuestionType.CityQuestion, question);
            QuestionScreen.InitRewards(_cityConfig.CityQuestionRewards.GetQuestionReward(question.Difficulty) ?? []);
            await Play(() => Ask(_boardGame.CityQuestionCards, stack), rewards => Settle(question, rewards, tile, token));
        }
        finally
        {
            question.UnloadImage(_cityQuestionImageCache);
        }
        if (IsInterstitialDue())
            await WendlowManager.RewardedInterstitialsController.TryShowInterstitial(RewardedInterstitialsController.PostQuestion, stack, token);
    }

    /// <summary>
    /// True from the sixth answer on, at each multiple of the interval. With an interval of 4 that
    /// is 8, 12, 16; 4 itself comes too early. The lower bound of 1 keeps a configured 0 from
    /// dividing by zero.
    /// </summary>
    static bool IsInterstitialDue()
    {
        const int FirstQuestion = 6;
        var answered = WendlowUserDataManager.GetCityQuestionsAnswered();
        var interval = Math.Max(1, FirebaseManager.GetRemoteConfigIntValue("post_question_interstitial_interval"));
        return answered >= FirstQuestion && answered % interval == 0 && FirebaseManager.GetRemoteConfigBoolValue("post_question_interstitial_enabled");
    }

    /// The home screen makes room. What was earned is the player's before it comes back; what is awaited then is only for the eye.
    async Task Play(Func<Task<List<IEconomyItem>>> ask, Func<List<IEconomyItem>, Task> settle)
    {
        var settled = Task.CompletedTask;
        // The lambda stores the task of `settle` without awaiting it, so the suspension lasts only
        // until the first real wait in there. A `settle` must therefore do its bookings before it
        // awaits anything.
        await Home.PublicSuspend(async () => settled = settle(await ask()));
        await settled;
    }

    Task Settle(WendlowQuestion question, List<IEconomyItem> rewards, TileData tile, CancellationToken token)
    {
        // Nothing is awaited in this method, so count, record, streak and quests are all updated
        // before the payment is started. An onboarding question leaves its list only when answered
        // right; a wrong answer is recorded like that to any other question.
        WendlowUserDataManager.CountCityQuestion();
        if (rewards.Count > 0 && question.Difficulty == WendlowCityQuestionDifficulty.Onboarding)
            WendlowUserDataManager.RemoveOnboardingQuestion(question.QuestionId, _cityConfig.CityId);
        else
            WendlowUserDataManager.AnsweredCityQuestion(question.QuestionId, _cityConfig.CityId, rewards.Count > 0, question.Difficulty);
        CountStreak(rewards.Count > 0);
        if (rewards.Count > 0)
            CountRightAnswer(question.Difficulty);
        return WendlowManager.GiveEconomyRewardsSafely(rewards, "Question", token, PlaceOf(tile), useMultiplier: true);
    }

    /// A card of the pile turns into the question. The next one tells how hard it will be.
    async Task<List<IEconomyItem>> Ask(CardStack cards, FlowStack stack)
    {
        // Filled from inside the reveal, where the question screen is pushed and waited for. It
        // stays empty if the reveal never gets that far.
        List<IEconomyItem> rewards = [];
        await _cardReveal.Play(cards, QuestionView.CardPlace, QuestionItemView.CardSize.Y, "Whoosh", async bringCard =>
        {
            QuestionScreen.Init(bringCard);
            rewards = await stack.Push(QuestionScreen);
        }, () => cards.AnimateInCardStack(1, [DifficultyBehind(cards)]));
        return rewards;
    }

    /// <summary>
    /// Asks for one difficulty more than the cards counted so far and takes the last: with a count
    /// of 3 it requests four and uses the fourth.
    /// </summary>
    WendlowCityQuestionDifficulty DifficultyBehind(CardStack cards) =>
        WendlowUserDataManager.GetNextQuestionDifficulties(_cityConfig, cards.AnimatedCardCount + 1, _cityConfig.OnboardingCategory)[^1];

    /// <summary>
    /// `AddItem` adds to the balance, while `UpdateItem` replaces it: a streak of 4 becomes 5 or 0.
    /// The quests receive the new balance instead of a step, so they follow a reset too.
    /// </summary>
    void CountStreak(bool correct)
    {
        var streak = Assets.Items.QuestionStreak;
        if (correct)
            Wallet.Economy.AddItem(streak.Create(1));
        else
            Wallet.Economy.UpdateItem(streak.Create(0));
        Assets.Quests.QuestionStreakTracker.TriggerQuestsSetValue(Wallet.Economy.AmountOf(streak));
    }

    /// <summary>
    /// Medium and hard questions count twice, once for the common tracker and once for their own.
    /// </summary>
    void CountRightAnswer(WendlowCityQuestionDifficulty difficulty)
    {
        Assets.Quests.CityQuestionsTracker.TriggerQuests();
        if (difficulty == WendlowCityQuestionDifficulty.Medium)
            Assets.Quests.MediumQuestionsTracker.TriggerQuests();
        else if (difficulty == WendlowCityQuestionDifficulty.Hard)
            Assets.Quests.HardQuestionsTracker.TriggerQuests();
    }

    /// <summary>
    /// The tile must have a view on the current board.
    /// </summary>
    Vector3 PlaceOf(TileData tile) => _boardCamera.PlaceOf(_boardGame.TileView(tile)!);
}

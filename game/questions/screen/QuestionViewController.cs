namespace Wendlow;

/// Asks the player one question, or those of a job, and gives back what she has earned: nothing for a wrong answer,
/// and for a job at least the step up to which it is done. There is no way out but an answer, or the end of the time.
public sealed partial class QuestionViewController : ManagedResultViewController<List<IEconomyItem>, QuestionView>, IHUDFilter
{
    const string SplashSound = "LandmarkSplash";

    Economy _economy = null!;
    WendlowDataManager _dataManager = null!;
    CityConfig _cityConfig = null!;
    QuestionType _questionType;
    IQuestionTypeData? _typeData;
    List<WendlowQuestion> _questions = [];
    int _currentQuestionIndex;
    DateTime _dailyDate;
    QuestionItemView _questionCardView = null!;
    JobSplashView? _jobSplashView;
    AnimationView? _vsSplashView;

    public ViewLoader QuestionCardViewLoader { get; set; } = ViewLoader.Template(() => new QuestionItemView());
    public ViewLoader JobSplashViewLoader { get; set; } = null!;
    public ViewLoader VSSplashViewLoader { get; set; } = null!;

    /// One for each type of question. That of jobs is made for each job.
    public List<IQuestionTypeData> QuestionTypeData { get; set; } = [];

    public ItemVisualsHandle CollectVisualsHandle { get; set; } = null!;
    public KnowledgeLevelUpViewController LevelUpViewController { get; set; } = null!;
    public SequenceTriggerHandle JobQuestionOnboardingTrigger { get; set; } = null!;
    public IQuestionViewControllerTrackingListener? TrackingListener { get; set; }

    /// What this run is about, where its kind does not say it.
    public string? Subject { get; set; }

    public int CorrectAnswers { get; private set; }
    public bool HasNextQuestion => HasJob ? HasNextJobQuestion : _currentQuestionIndex < _questions.Count;
    public WendlowQuestion CurrentQuestion => HasJob ? CurrentJobQuestion : _questions[Math.Min(_currentQuestionIndex, _questions.Count - 1)];
    public WendlowCityQuestionDifficulty QuestionDifficulty => _questions.Count > 0 ? CurrentQuestion.Difficulty : default;

    /// Call this first before each push.
    public void InitBoosters(Economy economy, WendlowDataManager dataManager, CityConfig cityConfig)
    {
        _economy = economy;
        _dataManager = dataManager;
        _cityConfig = cityConfig;
    }

    /// For a question about another city than the one on the table.
    public void Init(CityConfig cityConfig) => _cityConfig = cityConfig;

    public void Init(QuestionType questionType, WendlowQuestion question) => Init(questionType, [question], null);

    /// Begins a run, and forgets the rewards of the last one.
    public void Init(QuestionType questionType, IReadOnlyList<WendlowQuestion> questions, JobItemConfig? jobItemConfig)
    {
        _questionType = questionType;
        _questions = [.. questions];
        _currentQuestionIndex = 0;
        _cardIndex = 0;
        _redoTokens = 0;
        CorrectAnswers = 0;
        _rewards = [];
        Subject = null;
        Earned = null;
        CheckpointEarned = null;
        foreach (var question in questions)
            question.UsedBoosterOnThisQuestion = false;
        BeginJob(jobItemConfig);
    }

    public void SetDate(DateTime date) => _dailyDate = date;

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    public override void InitView(QuestionView view)
    {
        _jobSplashView = JobSplashViewLoader.GetView<JobSplashView>();
        _vsSplashView = VSSplashViewLoader.GetView<AnimationView>();
        _questionCardView = QuestionCardViewLoader.GetView<QuestionItemView>()!;
        _typeData = QuestionTypeData.Find(data => data.QuestionType == _questionType);
        view.SetDate(_dailyDate);
        // A job has its splash before the board, and a whole hand of cards that stays behind the question.
        view.AwaitsCard = CardItemView != null && !HasJob;
        view.Init(_questionType, _typeData, _cityConfig, QuestionDifficulty, _questionCardView);
        if (Subject is { } subject)
            view.Header = subject;
        if (_questionType == QuestionType.CityQuestion)
        {
            view.TieredEconomyItemView.CurrentTierCanvasGroup.Alpha = 1;
            view.TieredEconomyItemView.Init(_economy, _cityConfig.CityKnowledgeConfig);
            view.TieredEconomyItemView.UpdateStates = false;
        }
        if (HasJob)
            InitJobViews(view);
        InitBoosterRow(view);
        ShowEarnedCash(view);
    }

    /// Announces a duel over the question. Duels on the board have a `VSSplashView` there.
    public void PlayVSSplash()
    {
        new PlayAudioTriggerEffect(SplashSound).Trigger();
        ShowSplash(_vsSplashView, default).Forget();
    }

    public static Task<Picture?> GetImage(string url) => WendlowQuestion.Download(url, "Failed to download image: ");

    protected override async Task Show(CancellationToken token)
    {
        if (HasJob)
        {
            new PlayAudioTriggerEffect(SplashSound).Trigger();
            await ShowSplash(_jobSplashView, token);
        }
        await base.Show(token);
    }

    protected override Task Hide(CancellationToken token)
    {
        TooltipViewController.HideTooltip();
        if (HasJob)
            _jobSplashView?.Hide(token).Forget();
        return base.Hide(token);
    }

    protected override void TeardownView(QuestionView view)
    {
        CancelTimer();
        foreach (var question in _preloadedHere)
            question.UnloadImage(WendlowManager.TempImageCache);
        _preloadedHere.Clear();
    }

    protected override async Task<List<IEconomyItem>> InternalPush(FlowStack stack, QuestionView view, CancellationToken token)
    {
        if (HasJob)
            await JobQuestionOnboardingTrigger.Trigger(token);
        await NextQuestion(view, failed: true, first: true);
        await RunActions(actions =>
        {
            AddDeveloperActions(actions, token);
            actions.Add("Report", view.ReportButton.OnClickAsync, Report);
            actions.Add(view.GetQuestionAnswersItemViewPool().OnItemClickedAsync, answer => LeaveIfFailed(() => ClickedAnswer(answer, token)));
            // As one of the actions, the end of the time cannot come between a tap and what follows from it.
            actions.Add("TimeOver", QuestionTimerTask, () => LeaveIfFailed(TimeOver));
        }, backEnabled: false);
        return HasJob ? GetJobRewards() : CorrectAnswers > 0 ? GetEarnedRewards(CorrectAnswers) : [];
    }

    void AddDeveloperActions(FlowActions actions, CancellationToken token)
    {
        const int MuchKnowledge = 12000;
        actions.AddDevButton("Test knowledge level up", () => ShowLevelUp(MuchKnowledge));
        actions.AddDevButton("Answer correct", () => CorrectCard is { } card ? LeaveIfFailed(() => ClickedAnswer(card, token)) : Task.CompletedTask);
        foreach (var booster in (string[])[RedoBooster, BombBooster, ShuffleBooster])
            actions.AddDevButton($"Use {booster}", () => LeaveIfFailed(() => GiveAndUse(booster)));
    }

    void Report()
    {
        View.HideReportButton();
        WendlowManager.DataManager.AddPendingReport(CurrentQuestion);
        View.ConfirmReport();
    }

    /// Whatever fails, the player is not kept: she leaves with what she has earned.
    async Task LeaveIfFailed(Func<Task> step)
    {
        try
        {
            await step();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error("A question was left, because it could not be judged.", e);
            Close();
        }
    }

    static Task ShowSplash(AnimationView? splash, CancellationToken token)
    {
        if (splash == null)
            return Task.CompletedTask;
        ViewStacker.BringToFront(splash);
        return splash.Show(token);
    }
}

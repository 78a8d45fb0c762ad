namespace Wendlow;

/// Asks the player one question, or several in a row, and gives back what she has earned: nothing when all answers were wrong.
/// There is no way out but an answer, or the end of the time.
public sealed partial class QuestionViewController : ManagedResultViewController<List<IEconomyItem>, QuestionView>
{
    /// Newcomers have enough to look at.
    const int ExperienceForReports = 6;

    /// Milliseconds in which the last answers go.
    const int Leaving = 300;

    CityConfig _cityConfig = null!;
    IQuestionTypeData _typeData = null!;
    IReadOnlyList<WendlowQuestion> _questions = [];
    Func<CancellationToken, Task>? _cardComes;
    int _currentQuestionIndex;
    DateTime _dailyDate;

    /// For each place on the screen, which of the question's answers stands there: 0 is the right one.
    int[] _answerIndices = [];

    public QuestionViewController() => ViewLoader = ViewLoader.Template(() => new QuestionView());

    /// One for each type of question.
    public IReadOnlyList<IQuestionTypeData> QuestionTypeData { get; set; } = [];

    public IQuestionViewControllerTrackingListener? TrackingListener { get; set; }
    public Assets Assets { get; set; } = null!;

    /// Pictures that nobody has fetched before.
    public BackgroundImageCache Pictures { get; } = new(cacheLocally: true);

    public int CorrectAnswers { get; private set; }

    QuestionType QuestionType => _typeData.QuestionType;
    bool HasNextQuestion => _job == null ? _currentQuestionIndex < _questions.Count : HasNextJobQuestion;
    WendlowQuestion CurrentQuestion => _questions[_currentQuestionIndex % _questions.Count];

    /// The city that the questions are about.
    public void Init(CityConfig cityConfig) => _cityConfig = cityConfig;

    public void Init(QuestionType questionType, params IReadOnlyList<WendlowQuestion> questions) =>
        Init(QuestionTypeData.First(data => data.QuestionType == questionType), questions);

    /// The questions of a job come again when it needs more.
    public void Init(QuestionType questionType, IReadOnlyList<WendlowQuestion> questions, JobItemConfig? jobItemConfig)
    {
        if (jobItemConfig == null)
            Init(questionType, questions);
        else
            Init(jobItemConfig, [], questions);
    }

    /// The board's cards, which are on their way to the player.
    public void Init(CardStack? cardStack, List<CardItemView>? cards, MoveItemToCamera? moveItemToCamera, BoardCamera? boardCamera) =>
        _cardComes = async token =>
        {
            await Game.Delay(1000, token);
            cards?[0].FlipCard();
        };

    public void InitBoosters(Economy economy, WendlowDataManager dataManager, CityConfig cityConfig) => _cityConfig = cityConfig;

    public void InitJobRewards(IReadOnlyList<IEconomyItem> jobCheckpointRewards) => _jobCheckpointRewards = jobCheckpointRewards;

    /// The day of a daily question.
    public void SetDate(DateTime date) => _dailyDate = date;

    void Init(IQuestionTypeData typeData, IReadOnlyList<WendlowQuestion> questions)
    {
        _typeData = typeData;
        _questions = questions;
        _currentQuestionIndex = 0;
        CorrectAnswers = 0;
        _rewards = [];
        _job = null;
        _cardComes = null;
        foreach (var question in questions)
            question.UsedBoosterOnThisQuestion = false;
    }

    /// `cardComes` ends when the board's card has come up to the player and turns to the question.
    public void Init(Func<CancellationToken, Task> cardComes) => _cardComes = cardComes;

    public override void InitView(QuestionView view)
    {
        Pictures.Clear();
        view.Init(QuestionType == QuestionType.DailyQuestion ? $"{_dailyDate:D}" : _typeData.GetTitle(_cityConfig));
        view.Knowledge.Active = QuestionType == QuestionType.CityQuestion;
        view.Knowledge.CurrentTierCanvasGroup.Alpha = 1;
        view.Knowledge.Init(Wallet.Economy, _cityConfig.CityKnowledgeConfig);
        view.Shields.Init(Shields, Assets.Items.ShieldItemConfig.MaxAmount);
        view.Job.Active = _job != null;
        view.Job.Init(_job == null ? 0 : JobProgress);
        ShowStreak(CorrectAnswers);
    }

    protected override async Task<List<IEconomyItem>> InternalPush(FlowStack stack, QuestionView view, CancellationToken token)
    {
        await NextQuestion(first: true);
        while (!IsClosing)
        {
            using var actions = new ForceableFlowActions(stack.FlowPath, token, backEnabled: false);
            actions.Add(view.GetQuestionAnswersItemViewPool().OnItemClickedAsync, answer => Settle(() => ClickedAnswer(answer)));
            actions.Add("Report", view.ReportButton.OnClickAsync, Report);
            actions.Add("TimeOver", QuestionTimerTask, () => Settle(TimeOver));
            await actions.OnInvokeAsync();
        }
        return _job == null ? GetEarnedRewards(CorrectAnswers) : GetJobRewards();
    }

    void Report()
    {
        View.ReportButton.Active = false;
        WendlowManager.DataManager.AddPendingReport(CurrentQuestion);
    }

    /// `judge` tells whether the question is over. Whatever fails, the player is not kept.
    async Task Settle(Func<Task<bool>> judge)
    {
        try
        {
            if (await judge())
                await NextQuestion(first: false);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error("A question was left, because it could not be judged.", e);
            Close();
        }
    }

    async Task NextQuestion(bool first)
    {
        CancelTimer();
        if (!first)
        {
            View.Disappear();
            await Game.Delay(Leaving, Token);
            _currentQuestionIndex++;
        }
        if (!HasNextQuestion)
        {
            await CelebrateKnowledge();
            Close();
            return;
        }
        LoadQuestion(CurrentQuestion);
        await CurrentQuestion.PreloadImage(Pictures);
        View.Card.Init(CurrentQuestion, _typeData, SceneFor(CurrentQuestion));
        View.Card.InitReward(GetQuestionCashReward());
        if (first && _cardComes != null)
            await _cardComes(Token);
        if (first)
            View.Enter();
        View.ReportButton.Active = EconomyManager.Instance.ProgressionCurrencyAmount >= ExperienceForReports;
        await View.Card.Appear();
        View.Appear();
        StartQuestionTimer();
    }

    void LoadQuestion(WendlowQuestion question)
    {
        View.QuestionVariant = question.QuestionVariant;
        var pool = View.GetQuestionAnswersItemViewPool();
        if (question.QuestionVariant == QuestionVariant.TrueFalse)
        {
            pool.SetForEach(["True", "False"], (term, answer) => answer.Init(Terms.Get(term), term == "True" ? 0 : 1));
            _answerIndices = question.CorrectAlternative == "1" ? [0, 1] : [1, 0];
            return;
        }
        _answerIndices = [0, 1, 2, 3];
        Game.Chance.Shuffle(_answerIndices);
        pool.SetForEach(_answerIndices.Index(), (at, answer) => answer.Init(question.GetAnswerText(at.Item), at.Index));
    }

    /// The city has several faces, which take turns.
    Picture? SceneFor(WendlowQuestion question)
    {
        var face = (int)(question.QuestionId % (_cityConfig.SightItems.Count + 1));
        var address = face == 0 ? _cityConfig.ListImageReference : _cityConfig.SightItems[face - 1].VisualsFor(VisualContexts.Photo).ImageURL;
        return ServedPicture.AtHand(address) ?? _cityConfig.CityRoadmapImage;
    }

    /// Jobs and landmarks are runs of their own.
    void ShowStreak(int correctAnswers) => View.Streak =
        QuestionType is QuestionType.CityQuestion or QuestionType.DailyQuestion or QuestionType.StarDestinationQuestion or QuestionType.WorldQuestion
            ? Wallet.Economy.AmountOf(Assets.Items.QuestionStreak) + correctAnswers
            : 0;
}

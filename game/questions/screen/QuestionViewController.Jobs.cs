namespace Wendlow;

/// A job asks until its ten steps are done, or until the boss has had enough. What lies behind a checkpoint stays.
partial class QuestionViewController
{
    const float TokenFlight = 1.25f;

    /// Where a step's token appears, from the middle of the screen.
    static readonly Vector2 TokenPlace = new(0, 250);

    JobItemConfig? _jobItemConfig;

    /// False once the boss has had enough. Questions without a job leave it true.
    bool _stillHasJob;

    /// The job's balance when the run began. The balance itself grows with each checkpoint.
    int _jobProgressBefore;

    /// The steps that the bar shows.
    int _collectedCurrency;

    public PlayOnViewController? JobPlayOnViewController { get; set; }

    /// What a fired player can pay with to go on: a pair for each time in a run. The last pair is offered again and again.
    public IReadOnlyList<ProductBundleItemConfig> JobPlayOnProducts { get; set; } = [];
    public IReadOnlyList<ProductBundleItemConfig> JobPlayOnExtraProducts { get; set; } = [];

    public GiveEventCurrencyMoment PlayOnEventCurrencyMoment { get; set; } = null!;
    public bool PlayOnBought { get; set; }
    public int PlayOnBoughtAmount { get; private set; }

    public bool HasJob => _jobItemConfig != null;
    public bool HasNextJobQuestion => _stillHasJob && JobProgress < JobItemView.Steps && _questions.Count > 0;

    /// The questions come again when the job needs more.
    public WendlowQuestion CurrentJobQuestion => _questions[_currentQuestionIndex % _questions.Count];
    public WendlowQuestion NextJobQuestion => _questions[(_currentQuestionIndex + 1) % _questions.Count];

    /// The steps that are done, with those of earlier days.
    int JobProgress => _jobProgressBefore + CorrectAnswers;

    /// Hears at once of the answer that reaches a checkpoint, with its step and its reward, so that both can be kept before the show.
    public Action<int, IEconomyItem?>? CheckpointEarned { get; set; }

    /// Hears when she is fired, before she can close the game for another try, and when she has paid to go on.
    public Action<bool>? JobKept { get; set; }

    public async Task AnimateProgress()
    {
        var progress = JobProgress;
        View.JobProgress.MoveTargetToIndex(progress - 1);
        var checkpoint = JobItemView.Checkpoints.IndexOf(progress);
        if (progress == JobItemView.Steps)
            await CelebrateJob();
        else if (checkpoint >= 0)
            View.ShowCheckpointAnimation().Forget();
        await Game.Seconds(0.2f, Token);
        FlyToken().Forget();
        _collectedCurrency++;
        await Game.Seconds(TokenFlight, Token);
        View.JobProgress.SetProgressAmount(_collectedCurrency, rollback: false).Forget();
        await Game.Seconds(0.4f, Token);
    }

    /// Offers a fired player to go on. `PlayOnBought` tells afterwards whether she does.
    public async Task ShowPlayOn()
    {
        if (JobPlayOnViewController is not { } offer || !offer.TryInit(PlayOnBoughtAmount, JobPlayOnProducts, JobPlayOnExtraProducts))
            return;
        offer.SetOnPurchaseResult((_, success) =>
        {
            PlayOnBought |= success;
            JobKept?.Invoke(PlayOnBought);
        });
        var atStake = JobProgress - CheckpointLevel;
        offer.SetJobItem(_economy, _jobItemConfig!, NextJobQuestion, GetQuestionCashReward(), _typeData!, JobProgress, NextJobQuestion.PreloadedImage);
        offer.SetEventItems([.. PlayOnEventCurrencyMoment.GetItems(atStake, WendlowUserDataManager.GetDiceMultiplier())], atStake);
        await Stack.Push(offer);
    }

    void BeginJob(JobItemConfig? job)
    {
        _jobItemConfig = job;
        _stillHasJob = true;
        _collectedCurrency = 0;
        _jobProgressBefore = 0;
        _jobCheckpointRewards = [];
        _checkpointRewardsCollection.Clear();
        PlayOnBought = false;
        PlayOnBoughtAmount = 0;
        if (job == null)
            return;
        QuestionTypeData.RemoveAll(data => data.QuestionType == QuestionType.JobQuestion);
        QuestionTypeData.Add(new JobQuestionTypeData(job, JobQuestionTypeData.Gold));
    }

    void EarnCheckpoint()
    {
        if (JobItemView.Checkpoints.IndexOf(JobProgress) is not (>= 0 and var checkpoint))
            return;
        var reward = _jobCheckpointRewards.ElementAtOrDefault(checkpoint);
        if (reward != null)
            _checkpointRewardsCollection.Add(reward);
        CheckpointEarned?.Invoke(JobProgress, reward);
    }

    void InitJobViews(QuestionView view)
    {
        var job = _jobItemConfig!;
        _collectedCurrency = _jobProgressBefore = _economy.AmountOf(job);
        view.JobProgress.Init(_economy, job);
        var ahead = _jobCheckpointRewards.Zip(JobItemView.Checkpoints).Where(prize => prize.Second > _collectedCurrency);
        _jobSplashView?.Init(job, ahead.Select(prize => prize.First.Times(WendlowUserDataManager.GetDiceMultiplier())));
    }

    Task CelebrateJob()
    {
        var done = new JobPayload { CityName = _cityConfig.CityName, JobName = _jobItemConfig!.VisualsFor("Default").GetName(0) };
        WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.JobCompleted, done).Forget();
        View.ShowMoneyExplosion();
        View.CompletedJobEffect?.Trigger();
        View.JobProgress.SetBossPatience((int)JobItemView.JobBossPatience.JobCompleted, animated: true).Forget();
        return Game.Seconds(0.4f, Token);
    }

    Task FlyToken()
    {
        var step = _jobItemConfig!.Create(1);
        var flying = EconomyManager.Instance.GetCollectableItemView(step, View, default, CollectVisualsHandle);
        (flying as Node2D)?.Offset = TokenPlace;
        flying?.Init(step);
        return EconomyManager.Instance.AnimateCollection(flying, Token, TokenFlight);
    }

    /// The third mistake costs the job, unless the player pays to go on.
    async Task AnnoyBoss(float pause, CancellationToken token)
    {
        _stillHasJob = await View.JobProgress.UpdateBossPatience(1);
        if (!_stillHasJob)
            JobKept?.Invoke(false);
        if (pause > 0)
            await Game.Seconds(pause, token);
        if (_stillHasJob)
            return;
        await ShowPlayOn();
        if (!PlayOnBought)
            return;
        _stillHasJob = await View.JobProgress.UpdateBossPatience(-(int)JobItemView.JobBossPatience.Fired);
        PlayOnBought = false;
        PlayOnBoughtAmount++;
    }
}

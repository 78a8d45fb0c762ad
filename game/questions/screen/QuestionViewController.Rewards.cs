namespace Wendlow;

/// What right answers are worth. Whoever has opened the screen pays it, but for the knowledge.
partial class QuestionViewController
{
    IReadOnlyList<IEconomyItem> _rewards = [];
    IReadOnlyList<IEconomyItem> _jobCheckpointRewards = [];
    readonly List<IEconomyItem> _checkpointRewardsCollection = [];

    public ScriptableObjectItemConfig CashItemConfig { get; set; } = null!;

    /// The step of the job up to which nothing can be lost any more.
    int CheckpointLevel => JobItemView.CheckpointBehind(JobProgress);

    /// What one right answer earns. Call it after `Init`, which forgets the rewards of the last run.
    public void InitRewards(IReadOnlyList<IEconomyItem> perCorrectAnswerReward) => _rewards = perCorrectAnswerReward;

    /// What the two checkpoints and the end of a job earn. Call it after `Init`, too.
    public void InitJobRewards(IReadOnlyList<IEconomyItem> jobCheckpointRewards) => _jobCheckpointRewards = jobCheckpointRewards;

    /// Also holds items of amount 0: whoever asks for no reward sees by them that the answer was right.
    public List<IEconomyItem> GetEarnedRewards(int amount) => [.. _rewards.Select(reward => reward.Times(amount))];

    public List<IEconomyItem> GetEarnedCashReward(int currencyAmount) => GetQuestionCashReward() is { } cash ? [cash.Times(currencyAmount)] : [];

    /// The cash for one right answer as it will be paid, times the dice of the throw.
    public IEconomyItem? GetQuestionCashReward() =>
        _rewards.FirstOrDefault(reward => reward.TypeName == CashItemConfig.TypeName)?.Times(WendlowUserDataManager.GetDiceMultiplier());

    /// Nothing when there is nothing more to learn about the city.
    public IEconomyItem? GetCityKnowledgeReward()
    {
        var knowledge = _cityConfig.CityKnowledgeConfig;
        return knowledge.MaxTierReached(_economy.AmountOf(knowledge)) ? null : knowledge.Create(KnowledgeTierIncrease.Current.For(QuestionDifficulty));
    }

    /// The last item is the job itself, with the step up to which it is done now.
    public List<IEconomyItem> GetJobRewards() => [.. _checkpointRewardsCollection, _jobItemConfig!.Create(CheckpointLevel)];

    public bool ReachedFirstCheckpoint() => JobProgress >= JobItemView.Checkpoints[0];

    public bool ReachedSecondCheckpoint() => JobProgress >= JobItemView.Checkpoints[1];

    void ShowEarnedCash(QuestionView view)
    {
        view.RewardQuantityViewPool.Init(GetEarnedCashReward(CorrectAnswers));
        // What a duel pays also depends on the rival's answer.
        view.RewardQuantityViewPool.ItemViewPool.Container!.Active = !HasJob && _questionType != QuestionType.VSQuestion;
    }
}

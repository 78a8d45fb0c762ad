namespace Wendlow;

/// What one run of a job has brought so far. It is hers already; the counters wait for the show, or for the end of the run.
sealed class JobWages(JobItemConfig job, CityConfig city, IItemFactory cash, GiveEventCurrencyMoment moment) : IDisposable
{
    const string ForQuestions = "Job Questions", ForCompletion = "Job Completed";

    readonly int _levelBefore = Wallet.Economy.AmountOf(job);
    readonly List<IEconomyItem> _checkpointRewards = [];
    readonly PaidRewards _wages = new();
    PaidRewards? _completion;

    /// The step up to which the job is done.
    public int Level { get; private set; } = Wallet.Economy.AmountOf(job);
    public bool Completed => Level > _levelBefore && Level >= job.MaxAmount;

    public IEconomyItem? Cash => _wages.Waiting.FirstOrDefault(item => item.TypeName == cash.TypeName);
    public IReadOnlyList<IEconomyItem> EventCurrency => [.. _wages.Waiting.Where(item => item.TypeName != cash.TypeName)];
    public IEconomyItem CompletionReward { get; } = city.JobCompletionReward.GetEconomyItem();

    /// Checkpoints pay only cash, so the settings name nothing else for them. Should the whole job pay cash too, that of a run's first checkpoint is added.
    public void Pay(int level, IEconomyItem? checkpointReward)
    {
        PayWages(moment.GetItems(level - Level));
        Level = level;
        if (checkpointReward != null)
            _checkpointRewards.Add(checkpointReward);
        if (checkpointReward?.TypeName == cash.TypeName)
            PayWages([checkpointReward!]);
        if (!Completed)
            return;
        CompletionReward.Amount += _checkpointRewards.Find(reward => reward.TypeName == CompletionReward.TypeName)?.Amount ?? 0;
        _completion = new([CompletionReward], ForCompletion);
    }

    /// She may have been fired, and seen her balance before she decided.
    public void LeaveOutShown() => _wages.LeaveOutShown();

    public Task Show(IEconomyItem item, Node from, ItemVisualsHandle? visuals, CancellationToken token) =>
        _wages.Show(item, from, default, token, visuals: visuals);

    public Task ShowCompletionReward(Node from, ItemVisualsHandle? visuals, CancellationToken token) =>
        _completion?.Waiting is [var reward] ? _completion.Show(reward, from, default, token, visuals: visuals) : Task.CompletedTask;

    public void Dispose()
    {
        _wages.Dispose();
        _completion?.Dispose();
    }

    void PayWages(IEnumerable<IEconomyItem> items) =>
        _wages.Add(items.Where(item => item.Amount > 0), ForQuestions, WendlowUserDataManager.GetDiceMultiplier());
}

namespace Wendlow;

/// What one run of a job has brought so far. It is hers already; the counters wait for the show, or for the end of the run.
sealed class JobWages(JobItemConfig job, CityConfig city, IItemFactory cash, GiveEventCurrencyMoment moment) : IDisposable
{
    const string ForQuestions = "Job Questions", ForCompletion = "Job Completed";

    readonly int _levelBefore = Wallet.Economy.AmountOf(job);
    readonly List<IEconomyItem> _checkpointRewards = [];
    readonly List<PaidRewards> _paid = [];

    /// Of each type what is to fly, and the payment whose counter waits for that.
    readonly List<(IEconomyItem Item, PaidRewards Paid)> _wages = [];

    /// The step up to which the job is done.
    public int Level { get; private set; } = Wallet.Economy.AmountOf(job);
    public bool Completed => Level > _levelBefore && Level >= job.MaxAmount;

    public IEconomyItem? Cash => _wages.Find(it => it.Item.TypeName == cash.TypeName).Item;
    public IEnumerable<IEconomyItem> EventCurrency => _wages.Select(it => it.Item).Where(item => item.TypeName != cash.TypeName);
    public IEconomyItem CompletionReward { get; } = city.JobCompletionReward.GetEconomyItem();

    /// Of the checkpoints' rewards only cash is paid; one of the same kind as the reward for the whole job adds to that.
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
        _paid.Add(new([CompletionReward], ForCompletion));
    }

    public Task Show(IEconomyItem item, Node from, ItemVisualsHandle? visuals, CancellationToken token) =>
        _wages.Find(it => it.Item == item).Paid?.Show(item, from, default, token, visuals: visuals) ?? Task.CompletedTask;

    public Task ShowCompletionReward(Node from, ItemVisualsHandle? visuals, CancellationToken token) =>
        _paid[^1].Waiting is [var reward] ? _paid[^1].Show(reward, from, default, token, visuals: visuals) : Task.CompletedTask;

    public void Dispose() => _paid.ForEach(paid => paid.Dispose());

    void PayWages(IEnumerable<IEconomyItem> items)
    {
        var paid = new PaidRewards(items.Where(item => item.Amount > 0), ForQuestions, WendlowUserDataManager.GetDiceMultiplier());
        _paid.Add(paid);
        foreach (var item in paid.Waiting)
        {
            // Paid at each checkpoint, it flies only once, as a sum.
            var earlier = _wages.Find(it => it.Item.TypeName == item.TypeName);
            _wages.Remove(earlier);
            var flying = earlier.Item == null ? item : item.Copy();
            flying.Amount += earlier.Item?.Amount ?? 0;
            _wages.Add((flying, paid));
        }
    }
}

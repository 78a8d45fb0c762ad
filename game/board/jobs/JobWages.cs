namespace Wendlow;

/// What one run of a job has brought so far. It is hers already; the counters wait for the show, or for the end of the run.
sealed class JobWages(JobItemConfig job, CityConfig city, IItemFactory cash, GiveEventCurrencyMoment moment) : IDisposable
{
    const string ForQuestions = "Job Questions", ForCompletion = "Job Completed";

    readonly int _levelBefore = Wallet.Economy.AmountOf(job);
    readonly List<PaidRewards> _paid = [];
    readonly List<IEconomyItem> _checkpointRewards = [], _wages = [];
    int _stepsCounted;

    /// The step up to which the job is done.
    public int Level { get; private set; } = Wallet.Economy.AmountOf(job);
    public bool Completed => Level > _levelBefore && Level >= job.MaxAmount;

    /// All that was paid of a kind, as one item.
    public IEconomyItem? Cash => _wages.Find(item => item.TypeName == cash.TypeName);
    public IEnumerable<IEconomyItem> EventCurrency => _wages.Where(item => item.TypeName != cash.TypeName);

    public IEconomyItem CompletionReward { get; } = city.JobCompletionReward.GetEconomyItem();

    /// Of the checkpoints' rewards only cash is paid; one of the same kind as the reward for the whole job adds to that.
    public void Pay(int level, IEconomyItem? checkpointReward)
    {
        Level = level;
        if (checkpointReward != null)
            _checkpointRewards.Add(checkpointReward);
        var steps = StepsForEvents() - _stepsCounted;
        _stepsCounted += steps;
        if (steps > 0)
            PayWages(moment.GetItems(steps));
        if (checkpointReward?.TypeName == cash.TypeName)
            PayWages([checkpointReward!]);
        if (!Completed)
            return;
        CompletionReward.Amount += _checkpointRewards.Find(reward => reward.TypeName == CompletionReward.TypeName)?.Amount ?? 0;
        _paid.Add(new([CompletionReward], ForCompletion));
    }

    public Task Show(IEconomyItem item, Node from, ItemVisualsHandle? visuals, CancellationToken token)
    {
        // Wages are paid at each checkpoint, but fly once, as a sum. Counters of the earlier payments are let go with `Dispose`.
        // A single payment is handed back as itself, because a souvenir is told from a spare by that.
        var paid = _paid.FindLast(it => it.Waiting.Any(waiting => waiting.TypeName == item.TypeName));
        var shown = paid?.Waiting.First(waiting => waiting.TypeName == item.TypeName);
        return paid?.Show(shown!.Amount == item.Amount ? shown : item, from, default, token, visuals: visuals) ?? Task.CompletedTask;
    }

    public void Dispose() => _paid.ForEach(paid => paid.Dispose());

    /// Only whole stretches count, from the start or from one checkpoint to another.
    int StepsForEvents()
    {
        var gained = Level - _levelBefore;
        return BoardViewController.EarnsEventCurrency(_levelBefore, gained) ? gained : 0;
    }

    void PayWages(IEnumerable<IEconomyItem> items)
    {
        var paid = new PaidRewards(items.Where(item => item.Amount > 0), ForQuestions, WendlowUserDataManager.GetDiceMultiplier());
        _paid.Add(paid);
        foreach (var item in paid.Waiting)
            if (_wages.Find(sum => sum.TypeName == item.TypeName) is { } known)
                known.Amount += item.Amount;
            else
                _wages.Add(item.Copy());
    }
}

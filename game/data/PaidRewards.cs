namespace Wendlow;

/// What the player has just been given. She has it at once; the counters wait until `Show` has let it fly there, or until `Dispose`.
public sealed class PaidRewards : IDisposable
{
    readonly List<IEconomyItem> _waiting = [];

    /// For each souvenir among them, whether it was new to her.
    readonly Dictionary<IEconomyItem, bool> _souvenirs = new(ReferenceEqualityComparer.Instance);

    public PaidRewards() { }

    /// Negative amounts are taken. `reason` is for the statistics.
    public PaidRewards(IEnumerable<IEconomyItem> items, string reason, int times = 1) => Pay(items, reason, times);

    /// What nobody has shown yet.
    public IReadOnlyList<IEconomyItem> Waiting => _waiting;

    /// What the same run brings later, cash or points: of each type the sum flies.
    public void Add(IEnumerable<IEconomyItem> items, string reason, int times = 1)
    {
        LeaveOutShown();
        Pay(items, reason, times);
        var merged = _waiting.MergedByType();
        _waiting.Clear();
        _waiting.AddRange(merged);
    }

    /// What the counters have said meanwhile, so that she knew what she could spend, does not fly any more.
    public void LeaveOutShown() =>
        _waiting.RemoveAll(item => Wallet.Economy.GetFactory(item.TypeName) is { } type && !Wallet.Economy.IsHeldBack(type));

    public Task Show(IEconomyItem item, Node? from, Vector3 place, CancellationToken token, float duration = 1, ItemVisualsHandle? visuals = null)
    {
        // The flight lets the counter go, however it ends.
        _waiting.Remove(item);
        if (_souvenirs.Remove(item, out var isNew))
            return ShowSouvenir(item, isNew, from, token);
        return item.Amount < 0
            ? EconomyManager.Instance.AnimateRemoval(item, from, place, token, duration, overrideVisualHandle: visuals)
            : EconomyManager.Instance.AnimateCollection(item, from, place, token, duration, overrideVisualHandle: visuals);
    }

    public void Dispose()
    {
        foreach (var item in _waiting)
            Wallet.Economy.ResumeItemUpdatedCallbacks(Wallet.Economy.GetFactory(item.TypeName), withUpdate: true);
        _waiting.Clear();
    }

    /// The souvenir's reveal is told what has been paid, or it would pay once more.
    static async Task ShowSouvenir(IEconomyItem item, bool isNew, Node? from, CancellationToken token)
    {
        try
        {
            var view = EconomyManager.Instance.GetCollectableItemView(item, from, default);
            if (isNew)
                (view as CollectSouvenirItemView)?.PreAddSouvenir();
            else
                (view as CollectSouvenirItemView)?.PreAddSpare();
            view?.Init(item);
            await EconomyManager.Instance.AnimateCollection(view, token);
        }
        finally
        {
            Wallet.Economy.ResumeItemUpdatedCallbacks(Wallet.Economy.GetFactory(item.TypeName), withUpdate: true);
        }
    }

    void Pay(IEnumerable<IEconomyItem> items, string reason, int times)
    {
        foreach (var item in items)
            if (Wallet.Economy.GetFactory(item.TypeName) is { } type)
                Pay(item.Times(type is BaseGameEvent { CountsAnswersOnce: true } ? 1 : times), type, reason);
            else
                Log.Error($"There is no item type \"{item.TypeName}\", so {item.Amount} of it are lost.");
    }

    /// What could not be given does not fly either; the other rewards are paid all the same.
    void Pay(IEconomyItem item, IItemFactory type, string reason)
    {
        var economy = Wallet.Economy;
        economy.PauseItemUpdatedCallbacks(type);
        try
        {
            // Nobody has a souvenir twice: for the second one she gets a shield. It is paid here, so the reveal has nothing left to give.
            var isSpare = type is SouvenirItemConfig && item.Amount > 0 && economy.AmountOf(type) > 0;
            if (type is SouvenirItemConfig && item.Amount > 0)
                _souvenirs[item] = !isSpare;
            if (isSpare)
                Wallet.Earn(CollectibleAssets.ForSpareSouvenir.GetEconomyItem(1)!, CollectSouvenirItemView.Reason);
            else
                Wallet.Earn(item, reason);
            // A set that is a prize itself has nothing more to claim.
            if (economy.GetItem(type) is TrackItemCollectionCurrencyItem { IsClaimed: false } collection)
                collection.SetClaimed(economy, type);
            _waiting.Add(item);
        }
        catch (Exception e)
        {
            Log.Error($"{item.Amount} of {item.TypeName} could not be given.", e);
            economy.ResumeItemUpdatedCallbacks(type, withUpdate: true);
        }
    }
}

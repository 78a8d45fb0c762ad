namespace Tallymar;

/// Keeps the numbers of what has been collected, in the order in which it was found, once for each copy.
public class CollectibleItemTransactor : IUserDataItemTransactor
{
    ISaveData? _saveData;
    List<long> _ids = [];

    public string SaveDataPageName { get; set; } = "";
    public string DevMenuCategory { get; set; } = "";

    /// Whether the player can have something twice.
    public bool AllowDuplicates { get; set; }

    public bool IsTransactionInProgress { get; private set; }

    /// Copies beyond the first of each thing.
    public int Duplicates => _ids.Count - _ids.Distinct().Count();

    public void Init(ISaveData saveData, string pageName)
    {
        _saveData = saveData;
        _ids = saveData.GetData<List<long>>(SaveDataPageName);
    }

    public IEconomyItem GetItem(IItemFactory itemFactory) =>
        itemFactory.Create(itemFactory is ICollectibleItemConfig config ? _ids.Count(id => id == config.Id) : 0);

    /// One copy, whatever the amount.
    public void Add(IEconomyItem item)
    {
        if (item is CollectibleCurrencyItem { Amount: > 0, Id: var id } && (AllowDuplicates || !_ids.Contains(id)))
            _ids.Add(id);
    }

    /// One copy, whatever the amount.
    public void Remove(IEconomyItem item)
    {
        if (item is CollectibleCurrencyItem { Amount: > 0, Id: var id })
            _ids.Remove(id);
    }

    public bool CanRemove(IEconomyItem item) => item is CollectibleCurrencyItem { Amount: > 0, Id: var id } && _ids.Contains(id);

    public void Update(IEconomyItem item) { }

    /// Those that were found first go first.
    public void RemoveDuplicates(int amount)
    {
        var known = new HashSet<long>();
        _ids.RemoveAll(id => !known.Add(id) && amount-- > 0);
        EndTransaction();
    }

    public void StartTransaction() => IsTransactionInProgress = true;

    public void EndTransaction()
    {
        IsTransactionInProgress = false;
        _saveData?.SetData(_ids, SaveDataPageName);
    }
}

namespace Tallymar;

/// Keeps one balance for each item type on a saved page. It stores copies: what callers do with their items later changes nothing here.
public class UserDataItemTransactor<TItem> : IUserDataItemTransactor where TItem : class, IEconomyItem
{
    ISaveData? _saveData;

    public string SaveDataPageName { get; set; } = "";
    public bool AllowNegative { get; init; }
    public virtual string DevMenuCategory { get; init; } = "";
    public bool IsTransactionInProgress { get; private set; }

    protected UserDataItemStorageData<TItem> Data { get; private set; } = new();

    public void Init(ISaveData saveData)
    {
        _saveData = saveData;
        Data = saveData.GetData<UserDataItemStorageData<TItem>>(SaveDataPageName);
        if (!AllowNegative)
            foreach (var item in Data.Items)
                item.Amount = Math.Max(0, item.Amount);
    }

    public virtual IEconomyItem GetItem(IItemFactory itemFactory)
    {
        if (Data.Find(itemFactory.TypeName) is { } entry)
            return entry;
        var item = itemFactory.Create(0);
        if (item is not TItem first)
        {
            Log.Error($"{itemFactory} makes a {item.GetType().Name}, which {GetType().Name} cannot keep.");
            return item;
        }
        Begin(first);
        Data.Add(first);
        return first;
    }

    public virtual void Add(IEconomyItem item)
    {
        var entry = Data.Find(item.TypeName);
        if (entry != null)
        {
            entry.Amount = Limit(entry, (long)entry.Amount + item.Amount);
            return;
        }
        if (item.Copy() is not TItem first)
            return;
        Begin(first);
        first.Amount = Limit(first, first.Amount);
        Data.Add(first);
    }

    public virtual void Remove(IEconomyItem item)
    {
        if (Data.Find(item.TypeName) is not { } entry)
            return;
        if (entry.Amount > item.Amount)
            entry.Amount = Saturate((long)entry.Amount - item.Amount);
        else
            Data.Remove(entry);
    }

    public bool CanRemove(IEconomyItem item) => Data.Find(item.TypeName) is { } entry && entry.Amount >= item.Amount;

    public virtual void Update(IEconomyItem item)
    {
        if (Data.Find(item.TypeName) is { } entry && entry != item && item.Copy() is TItem next)
            Data.Replace(next);
    }

    public void StartTransaction() => IsTransactionInProgress = true;

    public virtual void EndTransaction()
    {
        IsTransactionInProgress = false;
        _saveData?.SetData(Data, SaveDataPageName);
    }

    /// The first balance of a type, before its amount counts.
    protected virtual void Begin(TItem first) { }

    /// What a balance may become by an addition.
    protected virtual int Limit(TItem entry, long amount) => Saturate(AllowNegative ? amount : Math.Max(0, amount));

    protected static int Saturate(long amount) => (int)Math.Clamp(amount, int.MinValue, int.MaxValue);
}

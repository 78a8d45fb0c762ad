namespace Tallymar;

/// Keeps one balance for each item type on a saved page. It stores copies of what it is given, but `GetItem` hands out the balance itself.
public class UserDataItemTransactor<TItem> : SavePageTransactor<UserDataItemStorageData<TItem>> where TItem : class, IEconomyItem
{
    public bool AllowNegative { get; init; }

    /// Whether amounts below 0 stay as they are when the page is read.
    protected virtual bool KeepsStoredDebts => AllowNegative;

    public override void Init(Func<UserDataItemStorageData<TItem>?> get, Action<UserDataItemStorageData<TItem>> set)
    {
        base.Init(get, set);
        if (!KeepsStoredDebts)
            foreach (var item in Data.Items)
                item.Amount = Math.Max(0, item.Amount);
    }

    public override IEconomyItem GetItem(IItemFactory itemFactory)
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

    public override void Add(IEconomyItem item)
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

    public override void Remove(IEconomyItem item)
    {
        if (Data.Find(item.TypeName) is not { } entry)
            return;
        if (entry.Amount > item.Amount)
            entry.Amount = Amounts.Saturate((long)entry.Amount - item.Amount);
        else
            Data.Remove(entry);
    }

    public override bool CanRemove(IEconomyItem item) => Data.Find(item.TypeName) is { } entry && entry.Amount >= item.Amount;

    public override void Update(IEconomyItem item)
    {
        if (Data.Find(item.TypeName) is { } entry && entry != item && item.Copy() is TItem next)
            Data.Replace(next);
    }

    /// The first balance of a type, before its amount counts.
    protected virtual void Begin(TItem first) { }

    protected virtual int Limit(TItem entry, long amount) => Amounts.Saturate(AllowNegative ? amount : Math.Max(0, amount));
}

/*
 * Holds one page object in memory between reading and saving. Either `Init` ends in the delegate
 * overload, which stores the setter and fills `Data`. Subclasses then change `Data` in place, and
 * EndTransaction hands the whole object to the setter. Without an `Init` the balances still work,
 * but nothing is written.
 */
namespace Tallymar;

/// Base of the transactors that keep a page: it is read once, and written whole at the end of every transaction.
public abstract class SavePageTransactor<TPage> : IUserDataItemTransactor, IUserDataItemTransactor<TPage> where TPage : class, new()
{
    Action<TPage>? _set;

    public string SaveDataPageName { get; set; } = "";
    public virtual string DevMenuCategory { get; set; } = "";
    public bool IsTransactionInProgress { get; private set; }

    protected TPage Data { get; private set; } = new();

    /// <summary>
    /// Passes through the virtual delegate overload, so what a subclass does after loading happens
    /// here too. The page used is `pageName`, not `SaveDataPageName`.
    /// </summary>
    public virtual void Init(ISaveData saveData, string pageName) => Init(() => saveData.GetData<TPage>(pageName), page => saveData.SetData(page, pageName));

    public virtual void Init(Func<TPage?> get, Action<TPage> set)
    {
        _set = set;
        Data = get() ?? new();
    }

    public abstract IEconomyItem? GetItem(IItemFactory itemFactory);
    public abstract void Add(IEconomyItem item);
    public abstract void Remove(IEconomyItem item);
    public abstract bool CanRemove(IEconomyItem item);
    public abstract void Update(IEconomyItem item);

    public virtual void StartTransaction() => IsTransactionInProgress = true;

    public virtual void EndTransaction()
    {
        IsTransactionInProgress = false;
        WritePage();
    }

    protected void WritePage() => _set?.Invoke(Data);
}

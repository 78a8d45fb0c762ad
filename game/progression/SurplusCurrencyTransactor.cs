namespace Wendlow;

/// Keeps nothing itself: spare cash is cash.
public sealed class SurplusCurrencyTransactor : IItemTransactor, IEconomyDependentTransactor, IItemFactoryDependentTransactor
{
    Economy _economy = null!;
    List<IItemFactory> _factories = [];

    public bool IsTransactionInProgress { get; private set; }
    public string DevMenuCategory => "";

    public void Init(Economy economy) => _economy = economy;

    public void Init(IEnumerable<IItemFactory> factories) => _factories = [.. factories];

    public void AddFactory(IItemFactory factory) { }

    public void RemoveFactory(IItemFactory factory) { }

    public IEconomyItem GetItem(IItemFactory itemFactory) => itemFactory.Create(itemFactory is ISurplusCurrencyConfig surplus ? Now(surplus) : 0);

    /// Not all of it can be taken: something has to be left.
    public bool CanRemove(IEconomyItem item) => SurplusOf(item) is { } surplus && item.Amount < Now(surplus);

    public void Add(IEconomyItem item) => Forward(item, _economy.AddItem);

    public void Remove(IEconomyItem item) => Forward(item, _economy.RemoveItem);

    public void Update(IEconomyItem item) => Forward(item, _economy.UpdateItem);

    /// The transactor of the type of which the item is the surplus.
    public IItemTransactor? GetTransactor(IEconomyItem item) => SurplusOf(item) is { } surplus ? _economy.GetTransactor(surplus.TrackingFactory) : null;

    public void StartTransaction() => IsTransactionInProgress = true;

    public void EndTransaction() => IsTransactionInProgress = false;

    /// Listeners hear nothing while cash is on its way to the counter, so the last figure may be old.
    static int Now(ISurplusCurrencyConfig surplus)
    {
        surplus.Refresh();
        return surplus.SurplusAmount;
    }

    void Forward(IEconomyItem item, Action<IEconomyItem> change)
    {
        if (SurplusOf(item) is { } surplus)
            change(surplus.TrackingFactory.Create(item.Amount));
    }

    ISurplusCurrencyConfig? SurplusOf(IEconomyItem item) =>
        _factories.Where(type => type.TypeName == item.TypeName).OfType<ISurplusCurrencyConfig>().FirstOrDefault();
}

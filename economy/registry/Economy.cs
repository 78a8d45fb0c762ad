namespace Tallymar;

/// Knows every item type and every balance. Whatever the player gains, pays or owns goes through here.
public sealed partial class Economy(Func<DateTime>? clock = null)
{
    readonly OrderedDictionary<string, IItemFactory> _itemFactories = [];
    readonly OrderedDictionary<Type, IItemTransactor> _itemTransactors = [];

    /// What time it is for everything that refills, in UTC.
    public DateTime Now => clock?.Invoke() ?? DeviceClock.Utc;

    public void Init(
        IEnumerable<IItemFactory> itemFactories, IEnumerable<IItemTransactor>? itemTransactors, IEnumerable<IProductTransactor>? productTransactors)
    {
        foreach (var factory in itemFactories)
            Register(factory);
        foreach (var transactor in itemTransactors ?? [])
            Register(transactor);
        foreach (var transactor in productTransactors ?? [])
            Register(transactor);
        foreach (var factory in _itemFactories.Values.OfType<IEconomyDependentTransactor>().ToArray())
            factory.Init(this);
    }

    /// A type takes the place of an older one of its name.
    public void AddFactories(IEnumerable<IItemFactory> itemFactories)
    {
        foreach (var factory in itemFactories)
        {
            Register(factory);
            KeeperOf(factory)?.AddFactory(factory);
            (factory as IEconomyDependentTransactor)?.Init(this);
        }
    }

    public void RemoveFactories(IEnumerable<IItemFactory> itemFactories)
    {
        foreach (var factory in itemFactories)
        {
            _itemFactories.Remove(factory.TypeName);
            KeeperOf(factory)?.RemoveFactory(factory);
        }
        _upgradeableConfigs = null;
    }

    public IItemFactory? GetFactory(string? typeName) => typeName == null ? null : _itemFactories.GetValueOrDefault(typeName);

    public T? GetItemConfig<T>(IItemFactory factory) where T : class => GetFactory(factory.TypeName) as T;

    public T GetTransactor<T>() where T : class, IItemTransactor => (T)(FindTransactor(typeof(T)) ?? throw NoTransactor(typeof(T).Name));

    public IItemTransactor GetTransactor(IItemFactory itemFactory) => FindTransactor(itemFactory.ItemTransactorType) ?? throw NoTransactor(itemFactory);

    /// Mostly the balance itself, which is replaced when it was used up in between: ask anew each time. Null for types that nobody can own.
    public IEconomyItem? GetItem(IItemFactory? itemFactory) => itemFactory?.ItemTransactorType == null ? null : GetTransactor(itemFactory).GetItem(itemFactory);

    /// 0 for what nobody can own.
    public int AmountOf(IItemFactory? itemFactory) => GetItem(itemFactory)?.Amount ?? 0;

    /// First all single pieces of these types, then the balances of the others. Products and whatever else nobody can own are left out.
    public List<IEconomyItem> GetItems(IEnumerable<IItemFactory> factories)
    {
        var wanted = factories as IReadOnlyCollection<IItemFactory> ?? [.. factories];
        var items = new List<IEconomyItem>();
        foreach (var transactor in _itemTransactors.Values)
            if (transactor is IIdentifiableItemTransactor pieces)
                items.AddRange(pieces.GetItems(wanted));
        foreach (var factory in wanted)
            if (factory is not IProductItemFactory && FindTransactor(factory.ItemTransactorType) is not IIdentifiableItemTransactor
                && GetItem(factory) is { } item)
                items.Add(item);
        return items;
    }

    void Register(IItemFactory factory)
    {
        _itemFactories[factory.TypeName] = factory;
        (factory as IScaledItemConfig)?.SetScaleTable(_scaleTable);
        (factory as IScaledPriceItemConfig)?.SetPriceScaleTable(_priceScaleTable);
        _upgradeableConfigs = null;
    }

    void Register(IItemTransactor transactor)
    {
        var type = transactor.GetType();
        _itemTransactors[type] = transactor;
        (transactor as IEconomyDependentTransactor)?.Init(this);
        (transactor as IItemFactoryDependentTransactor)?.Init([.. _itemFactories.Values.Where(factory => factory.ItemTransactorType == type)]);
        (transactor as ISelfUpdatingTransactor)?.SetCallback(Tell);
    }

    IItemTransactor? FindTransactor(Type? type) => type == null ? null : _itemTransactors.GetValueOrDefault(type);

    IItemFactoryDependentTransactor? KeeperOf(IItemFactory factory) => FindTransactor(factory.ItemTransactorType) as IItemFactoryDependentTransactor;

    static KeyNotFoundException NoTransactor(object wanted) => new($"Transactor not found for {wanted}");
}

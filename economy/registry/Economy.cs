namespace Tallymar;

/// Knows every item type and every balance. Whatever the player gains, pays or owns goes through here.
public sealed partial class Economy(Func<DateTime>? clock = null)
{
    readonly OrderedDictionary<string, IItemFactory> _itemFactories = [];
    readonly OrderedDictionary<Type, IItemTransactor> _itemTransactors = [];

    /// What time it is for everything that refills, in UTC.
    public DateTime Now => clock?.Invoke() ?? DateTime.UtcNow;

    public void Init(IEnumerable<IItemFactory> itemFactories, IEnumerable<IItemTransactor> itemTransactors, IEnumerable<IProductTransactor> productTransactors)
    {
        foreach (var transactor in itemTransactors)
        {
            _itemTransactors[transactor.GetType()] = transactor;
            (transactor as IEconomyDependent)?.Init(this);
            (transactor as ISelfUpdatingTransactor)?.SetCallback(Tell);
        }
        foreach (var transactor in productTransactors)
        {
            _productTransactors[transactor.GetType()] = transactor;
            (transactor as IEconomyDependent)?.Init(this);
        }
        AddFactories(itemFactories);
    }

    /// A type takes the place of an older one of its name.
    public void AddFactories(IEnumerable<IItemFactory> itemFactories)
    {
        foreach (var factory in itemFactories)
        {
            _itemFactories[factory.TypeName] = factory;
            (factory as IScaledItemConfig)?.SetScaleTable(_scaleTable);
            (factory as IScaledPriceItemConfig)?.SetPriceScaleTable(_priceScaleTable);
            (factory as IEconomyDependent)?.Init(this);
            KeeperOf(factory)?.AddFactory(factory);
        }
        _upgradeableConfigs = null;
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

    /// The registered type of the same name, if it is a T.
    public T? GetItemConfig<T>(IItemFactory factory) where T : class => GetFactory(factory.TypeName) as T;

    public T GetTransactor<T>() where T : class, IItemTransactor => (T)GetTransactor(typeof(T));

    public IItemTransactor GetTransactor(IItemFactory itemFactory) =>
        GetTransactor(itemFactory.ItemTransactorType ?? throw new KeyNotFoundException($"Nobody can own {itemFactory.TypeName}."));

    /// The balance itself, which is replaced when it was used up in between: ask anew each time. Null for types that nobody can own.
    public IEconomyItem? GetItem(IItemFactory? itemFactory) =>
        itemFactory?.ItemTransactorType is { } type ? GetTransactor(type).GetItem(itemFactory) : null;

    /// None of what nobody can own.
    public int AmountOf(IItemFactory? itemFactory) => GetItem(itemFactory)?.Amount ?? 0;

    /// The balances of these types, without products and whatever else nobody can own.
    public List<IEconomyItem> GetItems(IEnumerable<IItemFactory> factories) =>
        [.. factories.Where(factory => factory is not IProductItemFactory).Select(GetItem).OfType<IEconomyItem>()];

    IItemTransactor GetTransactor(Type type) =>
        _itemTransactors.GetValueOrDefault(type) ?? throw new KeyNotFoundException($"Transactor not found for {type.Name}");

    IItemFactoryDependentTransactor? KeeperOf(IItemFactory factory) =>
        factory.ItemTransactorType is { } type ? _itemTransactors.GetValueOrDefault(type) as IItemFactoryDependentTransactor : null;
}

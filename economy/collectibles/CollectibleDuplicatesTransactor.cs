namespace Tallymar;

/// Counts the spare copies of all that is collected, and spends them. It keeps nothing itself.
public sealed class CollectibleDuplicatesTransactor
    : IRefundingTransactor, IEconomyDependentTransactor, IItemFactoryDependentTransactor, ISelfUpdatingTransactor
{
    readonly HashSet<IItemFactory> _counted = [];
    readonly Dictionary<string, IItemFactory> _duplicateFactories = [];
    Economy _economy = null!;
    CollectibleItemTransactor _transactor = null!;
    Action<IEconomyItem?, IItemFactory, int>? _onItemUpdated;

    public bool IsTransactionInProgress { get; private set; }
    public string DevMenuCategory => "";

    IEnumerable<ICollectibleItemConfig> Collectibles => _counted.OfType<ICollectibleItemConfig>();

    public void Init(Economy economy) => _economy = economy;

    /// Called once the economy is put together: the collectibles that are known then are those that count.
    public void Init(CollectibleItemTransactor collectibleItemTransactor)
    {
        _transactor = collectibleItemTransactor;
        Forget([.. _counted]);
        Count(collectibleItemTransactor.AllItemConfigs);
    }

    public void Init(IEnumerable<IItemFactory> factories)
    {
        _duplicateFactories.Clear();
        foreach (var factory in factories)
            _duplicateFactories[factory.TypeName] = factory;
    }

    public void SetCallback(Action<IEconomyItem?, IItemFactory, int> onItemUpdated) => _onItemUpdated = onItemUpdated;

    /// Counts the members of a type that is a collection itself. The game has none.
    public void AddFactory(IItemFactory factory) => Count((factory as ICollectionItemConfig)?.ItemsToTrack ?? []);

    public void RemoveFactory(IItemFactory factory) => Forget((factory as ICollectionItemConfig)?.ItemsToTrack ?? []);

    public IEconomyItem GetItem(IItemFactory itemFactory)
    {
        // Single pieces come one by one: only the first of a type is no spare.
        var met = new HashSet<string>();
        var spares = _economy.GetItems(_counted).Sum(item => met.Add(item.TypeName) ? Math.Max(0, item.Amount - 1) : item.Amount);
        return new CurrencyItem(spares, itemFactory.TypeName);
    }

    public bool CanRemove(IEconomyItem item) => _duplicateFactories.TryGetValue(item.TypeName, out var factory) && GetItem(factory).Amount >= item.Amount;

    /// Only what is counted is taken, or copies of retired cards would pay without lowering the balance. The cards' own views hear of it.
    public void Remove(IEconomyItem item)
    {
        var taken = _transactor.RemoveDuplicates(item.Amount, Collectibles.Select(config => config.Id).ToHashSet());
        foreach (var config in Collectibles.Where(config => taken.Contains(config.Id)))
            _onItemUpdated?.Invoke(_economy.GetItem(config), config, 0);
    }

    public Action PrepareRefund()
    {
        var before = Collectibles.ToDictionary(config => config, _economy.AmountOf);
        return () => _economy.AddItems(before.SelectMany(it => Enumerable.Repeat(it.Key.Create(1), Math.Max(0, it.Value - _economy.AmountOf(it.Key)))));
    }

    public void Add(IEconomyItem item) { }

    public void Update(IEconomyItem item) { }

    public void StartTransaction() => IsTransactionInProgress = true;

    public void EndTransaction() => IsTransactionInProgress = false;

    void Count(IEnumerable<IItemFactory> items)
    {
        foreach (var item in items)
            if (_counted.Add(item))
                _economy.RegisterTypedItemUpdatedCallback(item, TellSpares);
    }

    void Forget(IEnumerable<IItemFactory> items)
    {
        foreach (var item in items)
            if (_counted.Remove(item))
                _economy.UnregisterTypedItemUpdatedCallback(item, TellSpares);
    }

    /// Any card that comes or goes may change the number of spare copies.
    void TellSpares(IEconomyItem item, IItemFactory type)
    {
        foreach (var factory in _duplicateFactories.Values)
            _onItemUpdated?.Invoke(GetItem(factory), factory, 0);
    }
}

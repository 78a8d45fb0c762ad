namespace Tallymar;

/// Collects all item types and then puts the economy together.
public sealed class ConfigEconomyInjector(ISaveData saveData, Func<DateTime> getTime)
{
    readonly OrderedDictionary<string, IItemFactory> _stagedItems = [];
    readonly OrderedDictionary<string, IItemVisualConfigProvider> _stagedItemVisuals = [];

    public IReadOnlyList<IItemTransactor> ItemTransactors { get; init; } = [];
    public IReadOnlyList<IProductTransactor> ProductTransactors { get; init; } = [];
    public required EconomyVisuals EconomyVisuals { get; init; }

    public IReadOnlyDictionary<string, IItemFactory> StagedItems => _stagedItems;

    /// Knows no types before `ResolveDependencies`.
    public Economy Economy { get; } = new(getTime);

    /// Of two types with one name the later one counts. Types that have looks bring them along.
    public void AddItemConfigs(IEnumerable<IItemFactory> itemFactories, IEnumerable<IItemVisualConfigProvider>? itemVisualConfigs = null)
    {
        foreach (var factory in itemFactories)
        {
            _stagedItems[factory.TypeName] = factory;
            if (factory is IItemVisualConfigProvider provider)
                _stagedItemVisuals[factory.TypeName] = provider;
        }
        foreach (var provider in itemVisualConfigs ?? [])
            _stagedItemVisuals[provider.TypeName] = provider;
    }

    public T? GetTransactor<T>() where T : class, IItemTransactor => ItemTransactors.OfType<T>().FirstOrDefault();

    public T? GetProductTransactor<T>() where T : class, IProductTransactor => ProductTransactors.OfType<T>().FirstOrDefault();

    /// Loads the balances and lets them grow. Fails when there is anything that could not be saved.
    public void ResolveDependencies()
    {
        foreach (var transactor in ItemTransactors.OfType<IUserDataItemTransactor>())
        {
            if (transactor.SaveDataPageName == "")
                throw new InvalidOperationException($"{transactor.GetType().Name} has no page to be saved on.");
            transactor.Init(saveData);
        }
        var known = ItemTransactors.Select(transactor => transactor.GetType()).ToHashSet();
        if (_stagedItems.Values.FirstOrDefault(factory => factory.ItemTransactorType is { } type && !known.Contains(type)) is { } homeless)
            throw new InvalidOperationException($"Nobody keeps {homeless.TypeName}: there is no {homeless.ItemTransactorType!.Name}.");
        EconomyVisuals.Init(_stagedItemVisuals.Values);
        Economy.Init(_stagedItems.Values, ItemTransactors, ProductTransactors);
        Scene.Kept.Add(new RefreshEconomy(Economy));
    }
}

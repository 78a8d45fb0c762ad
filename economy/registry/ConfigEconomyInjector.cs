namespace Tallymar;

/// Collects all item types, lets the service change them, and then puts the economy together.
/// Without `saveData` balances live in memory only; without `getTime` they refill by the device's clock.
public sealed class ConfigEconomyInjector(ISaveData? saveData, Func<DateTime>? getTime) : BaseAsyncDependencyInjector
{
    readonly OrderedDictionary<string, IItemFactory> _stagedItems = [];
    readonly OrderedDictionary<string, IItemVisualConfigProvider> _stagedItemVisuals = [];

    /// Stands for "{0}" in the names of pages.
    public string LanguageId { get; init; } = "";

    public IReadOnlyList<IItemTransactor> ItemTransactors { get; init; } = [];
    public IReadOnlyList<IProductTransactor> ProductTransactors { get; init; } = [];
    public required EconomyVisuals EconomyVisuals { get; init; }

    /// Their types are staged at once.
    public IReadOnlyList<BaseItemConfigList> ItemLists
    {
        get;
        init
        {
            field = value;
            foreach (var list in value)
                AddItemConfigs(list.GetItems(), list.GetVisualConfigs());
        }
    } = [];

    public IReadOnlyDictionary<string, IItemFactory> StagedItems => _stagedItems;

    /// Knows no types before `ResolveDependenciesAsync`.
    public Economy Economy { get; } = new(getTime);

    /// Of two types with one name the later one counts. Types bring their own looks along, and lists their members.
    public void AddItemConfigs(IEnumerable<IItemFactory?> itemFactories, IEnumerable<IItemVisualConfigProvider>? itemVisualConfigs = null)
    {
        foreach (var factory in itemFactories)
        {
            if (factory == null)
            {
                Log.Error("An IItemFactory is null/destroyed and passed to AddItemConfigs. Skipping it.");
                continue;
            }
            Stage(factory);
            if (factory is not IItemConfigList list)
                continue;
            foreach (var member in list.GetItems())
                Stage(member);
            StageVisuals(list.GetVisualConfigs());
        }
        StageVisuals(itemVisualConfigs ?? []);
    }

    /// Reaches what has been staged so far.
    public void OverrideConfig(IEnumerable<RemoteItemConfig?> remoteConfigItems) =>
        new RemoteConfigEconomyOverrider().Init(_stagedItems, EconomyVisuals, remoteConfigItems);

    public IEnumerable<T> GetStagedItems<T>() => _stagedItems.Values.OfType<T>();

    public T? GetTransactor<T>() where T : class => ItemTransactors.OfType<T>().FirstOrDefault();

    public T? GetProductTransactor<T>() where T : class => ProductTransactors.OfType<T>().FirstOrDefault();

    /// Loads the balances and lets them grow. It waits for nothing: the task has ended when the call returns.
    public override Task ResolveDependenciesAsync(CancellationToken cancelToken)
    {
        try
        {
            BindPages();
            BindLimits();
            EconomyVisuals.Init(_stagedItemVisuals.Values);
            Economy.Init(_stagedItems.Values, ItemTransactors, ProductTransactors);
            ReportTypesWithoutTransactor();
            (Scene.First<RefreshEconomy>() ?? NewTimer()).Init(Economy);
            return Task.CompletedTask;
        }
        catch (Exception e)
        {
            return Task.FromException(e);
        }
    }

    void Stage(IItemFactory factory)
    {
        _stagedItems[factory.TypeName] = factory;
        if (factory is IItemVisualConfigProvider provider)
            _stagedItemVisuals[factory.TypeName] = provider;
    }

    void StageVisuals(IEnumerable<IItemVisualConfigProvider> providers)
    {
        foreach (var provider in providers)
            _stagedItemVisuals[provider.TypeName] = provider;
    }

    void BindPages()
    {
        if (saveData == null)
            return;
        foreach (var transactor in ItemTransactors.OfType<IUserDataItemTransactor>())
            if (string.IsNullOrEmpty(transactor.SaveDataPageName))
                Log.Error($"{transactor.GetType().Name} has no page to be saved on.");
            else
                transactor.Init(saveData, string.Format(transactor.SaveDataPageName, LanguageId));
    }

    void BindLimits()
    {
        foreach (var transactor in ItemTransactors.OfType<ITimeRechargingTransactor>())
            transactor.Init(() => Economy.Now, KeptBy<IRechargingItemConfig>(transactor));
        foreach (var transactor in ItemTransactors.OfType<ICappedByLevelItemTransactor>())
            transactor.Init(Economy, KeptBy<ICappedByLevelItemConfig>(transactor));
        foreach (var transactor in ItemTransactors.OfType<ICappedItemTransactor>())
            transactor.Init(Economy, KeptBy<ICappedItemConfig>(transactor));
    }

    /// Otherwise they would fail only when somebody first asks for their balance.
    void ReportTypesWithoutTransactor()
    {
        var known = ItemTransactors.Select(transactor => transactor.GetType()).ToHashSet();
        foreach (var factory in _stagedItems.Values)
            if (factory.ItemTransactorType is { } type && !known.Contains(type))
                Log.Error($"Nobody keeps {factory.TypeName}: there is no {type.Name}.");
    }

    T[] KeptBy<T>(object transactor) where T : IItemFactory => [.. GetStagedItems<T>().Where(config => config.ItemTransactorType == transactor.GetType())];

    static RefreshEconomy NewTimer()
    {
        var timer = new RefreshEconomy { Name = "RefreshEconomy" };
        Scene.Kept.Add(timer);
        return timer;
    }
}

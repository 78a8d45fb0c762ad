namespace Tallymar;

/// Keeps balances between 0 and their caps. Only an addition looks at the cap: one that has fallen takes effect then.
public abstract class BaseCappedItemTransactor<TItem, TConfig> : UserDataItemTransactor<TItem>, IItemFactoryDependentTransactor
    where TItem : class, IEconomyItem
    where TConfig : class, IItemFactory
{
    readonly Dictionary<string, TConfig> _configs = [];

    protected Economy Economy { get; private set; } = null!;

    /// The lower limit, too, holds from the next addition on.
    protected override bool KeepsStoredDebts => true;

    public virtual void Init(Economy economy, IEnumerable<TConfig> cappedItemConfigs)
    {
        Economy = economy;
        foreach (var config in cappedItemConfigs)
            _configs[config.TypeName] = config;
    }

    public virtual void AddFactory(IItemFactory factory)
    {
        if (factory is TConfig config)
            _configs[factory.TypeName] = config;
    }

    public virtual void RemoveFactory(IItemFactory factory) => _configs.Remove(factory.TypeName);

    /// Null for types that no longer exist.
    protected TConfig? ConfigOf(string typeName) => _configs.GetValueOrDefault(typeName);

    protected void ForgetConfigs() => _configs.Clear();

    protected abstract int CapOf(TConfig config);

    protected override int Limit(TItem entry, long amount) => Amounts.UpTo(amount, CapOf(_configs[entry.TypeName]));
}

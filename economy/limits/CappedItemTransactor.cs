namespace Tallymar;

/// Keeps balances within their caps. A cap that falls takes effect with the next addition.
public class CappedItemTransactor<TItem> : UserDataItemTransactor<TItem>, IItemFactoryDependentTransactor where TItem : class, IEconomyItem
{
    readonly Dictionary<string, ICappedItemConfig> _configs = [];

    public void AddFactory(IItemFactory factory)
    {
        if (factory is ICappedItemConfig config)
            _configs[factory.TypeName] = config;
    }

    public void RemoveFactory(IItemFactory factory) => _configs.Remove(factory.TypeName);

    /// Null for types that no longer exist.
    protected ICappedItemConfig? ConfigOf(string typeName) => _configs.GetValueOrDefault(typeName);

    protected override int Limit(TItem entry, long amount) => (int)Math.Clamp(amount, 0, Math.Max(0, _configs[entry.TypeName].MaxAmount));
}

/// The balances of the plain capped types.
public sealed class CappedItemTransactor : CappedItemTransactor<CurrencyItem>;

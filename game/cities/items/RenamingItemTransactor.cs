namespace Wendlow;

/// Capped balances whose old names begin with `oldPrefix`. They get their new ones when the page is read, and are saved with the next change.
public abstract class RenamingItemTransactor<TItem>(string oldPrefix) : CappedItemTransactor<TItem>, IItemFactoryDependentTransactor
    where TItem : class, IEconomyItem
{
    public void Init(IEnumerable<IItemFactory> factories)
    {
        IRenamedItemConfig[] types = [.. factories.OfType<IRenamedItemConfig>()];
        foreach (var entry in Data.Items.Where(entry => entry.TypeName.StartsWith(oldPrefix, StringComparison.Ordinal)))
            if (types.LastOrDefault(type => type.MigrationTypeName1 == entry.TypeName || type.MigrationTypeName2 == entry.TypeName) is { } renamed)
                Data.Rename(entry, renamed.TypeName);
    }
}

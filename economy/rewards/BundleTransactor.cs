namespace Tallymar;

/// Gives and takes what is in a bundle.
public sealed class BundleTransactor : IItemTransactor, IEconomyDependent
{
    Economy _economy = null!;

    public bool IsTransactionInProgress => false;
    public string DevMenuCategory => "";

    public void Init(Economy economy) => _economy = economy;

    public IEconomyItem GetItem(IItemFactory itemFactory) => itemFactory.Create(0);

    public void Add(IEconomyItem item) => _economy.AddItems(ChildrenOf(item));

    public void Remove(IEconomyItem item) => _economy.RemoveItems(ChildrenOf(item));

    /// Each child is looked at alone.
    public bool CanRemove(IEconomyItem item) => ChildrenOf(item).All(_economy.CanRemove);

    public void Update(IEconomyItem item) { }

    public void StartTransaction() { }

    public void EndTransaction() { }

    static IReadOnlyList<IEconomyItem> ChildrenOf(IEconomyItem item) => (item as IBundleItem)?.ChildItems ?? [];
}

namespace Tallymar;

/// Gives and takes what is in a bundle.
public sealed class BundleTransactor : NothingItemTransactor, IEconomyDependentTransactor
{
    Economy _economy = null!;

    public void Init(Economy economy) => _economy = economy;

    public override void Add(IEconomyItem item) => _economy.AddItems(ChildrenOf(item));

    public override void Remove(IEconomyItem item) => _economy.RemoveItems(ChildrenOf(item));

    /// Each child is looked at alone.
    public override bool CanRemove(IEconomyItem item) => ChildrenOf(item).All(_economy.CanRemove);

    static IReadOnlyList<IEconomyItem> ChildrenOf(IEconomyItem item) => (item as IBundleItem)?.ChildItems ?? [];
}

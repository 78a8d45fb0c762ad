namespace Wendlow;

/// Products that stand together in a shop. One that the service has added stands behind the one that it was made after.
public sealed class ShelfItemConfig : BundleItemConfig
{
    IReadOnlyList<RemoteProductBundleItemFactory> _newProducts = [];

    public void TakeInNewProducts(IEnumerable<RemoteProductBundleItemFactory> products) => _newProducts = [.. products];

    public override IReadOnlyList<IEconomyItem> ChildItems() =>
        [.. base.ChildItems().SelectMany(item => MadeAfter(item).Prepend(item)).DistinctBy(item => item.TypeName)];

    IEnumerable<IEconomyItem> MadeAfter(IEconomyItem mold) => _newProducts.Where(it => it.MoldTypeName == mold.TypeName).Select(it => it.Create(1));
}

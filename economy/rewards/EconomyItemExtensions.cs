namespace Tallymar;

/// Writes items as lines of a reward.
public static class EconomyItemExtensions
{
    public static RemoteJsonBundleLineItem GetRemoteJsonBundleLineItem(this IEconomyItem item) => new(item.TypeName, item.Amount);

    /// A line for each item of a bundle, one for any other.
    public static List<RemoteJsonBundleLineItem> GetRemoteJsonBundleLineItemList(this IEconomyItem item) =>
        [.. (item is IBundleItem bundle ? bundle.ChildItems : [item]).Select(GetRemoteJsonBundleLineItem)];

    public static BundleLineItem GetBundleLineItem(this IEconomyItem item, IItemFactory itemFactory) => new(item.Amount, itemFactory);
}

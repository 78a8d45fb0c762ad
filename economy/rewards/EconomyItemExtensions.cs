namespace Tallymar;

/// Writes items the way services do.
public static class EconomyItemExtensions
{
    public static RemoteJsonBundleLineItem GetRemoteJsonBundleLineItem(this IEconomyItem item) => new() { ItemTypeName = item.TypeName, Amount = item.Amount };

    /// A line for each item of a bundle, one for any other.
    public static List<RemoteJsonBundleLineItem> GetRemoteJsonBundleLineItemList(this IEconomyItem item) =>
        [.. (item is IBundleItem bundle ? bundle.ChildItems : [item]).Select(GetRemoteJsonBundleLineItem)];
}

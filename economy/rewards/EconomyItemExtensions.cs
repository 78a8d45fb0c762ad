namespace Tallymar;

public static class EconomyItemExtensions
{
    /// What a bundle holds; anything else is its own only part.
    public static IReadOnlyList<IEconomyItem> Parts(this IEconomyItem item) => item is IBundleItem bundle ? bundle.ChildItems : [item];

    public static RemoteJsonBundleLineItem GetRemoteJsonBundleLineItem(this IEconomyItem item) => new(item.TypeName, item.Amount);

    public static List<RemoteJsonBundleLineItem> GetRemoteJsonBundleLineItemList(this IEconomyItem item) =>
        [.. item.Parts().Select(GetRemoteJsonBundleLineItem)];

    public static BundleLineItem GetBundleLineItem(this IEconomyItem item, IItemFactory itemFactory) => new(item.Amount, itemFactory);

    /// One item of each type, where the first of it stood. They are copies: the items may be those of a reward that is still to be paid.
    public static List<IEconomyItem> MergedByType(this IEnumerable<IEconomyItem?> items) =>
        [.. items.OfType<IEconomyItem>().GroupBy(item => item.TypeName).Select(Sum)];

    static IEconomyItem Sum(IEnumerable<IEconomyItem> alike)
    {
        var sum = alike.First().Copy();
        sum.Amount = (int)Math.Clamp(alike.Sum(item => (long)item.Amount), int.MinValue, int.MaxValue);
        return sum;
    }
}

namespace Tallymar;

public static class BundleLineItemExtensions
{
    /// New items, in the order of the lines. Lines without an item type give nothing.
    public static List<IEconomyItem> CreateItems<TLine>(this IEnumerable<TLine> lines) where TLine : IBundleLineItem =>
        [.. lines.Select(line => line.ItemType?.Create(line.Amount)).OfType<IEconomyItem>()];

    internal static Type ProductTransactorType(this IBundleLineItem price) =>
        (price.ItemType as IProductPriceItemFactory)?.ProductTransactorType ?? typeof(ItemProductTransactor);

    internal static BundleLineItem Or(this RemoteBundleLineItem? remote, BundleLineItem own) => remote?.ItemType is { } type ? new(remote.Amount, type) : own;
}

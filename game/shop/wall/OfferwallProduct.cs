namespace Wendlow;

/// One entry of a section: a reward with its price.
public sealed class OfferwallProduct : ITypedItem
{
    /// What is bought, in sections that sell whole products.
    public IItemFactory? PurchaseItem { get; init; }

    public required IEconomyItem Item { get; init; }
    public required BundleLineItem Price { get; init; }

    /// Above 1 the entry boasts of the difference.
    public float ExtraContentFactor { get; init; }

    public string TypeName => Item.TypeName;

    public IEconomyItem Goods => Item is IProductItem product ? product.ReceivedItem : Item;

    /// With the price as it is asked, which may have grown with the journey.
    public static OfferwallProduct Of(ProductBundleItemConfig config)
    {
        var product = config.Create();
        return new()
        {
            PurchaseItem = config,
            Item = product,
            Price = LineOf(product.Price),
            ExtraContentFactor = config.BaseProductBundleItemExtra + 1,
        };
    }

    public static BundleLineItem LineOf(IEconomyItem price) => new(price.Amount, price.TypeName.GetItemFactory()!);

    /// The kind follows the reward.
    public void SetTypeName(string typeName) { }

    public IEconomyItem GetPurchaseItem() => PurchaseItem!.Create(1);

    /// Claims are stored under it.
    public string GetOfferId() => FormattableString.Invariant($"{Item.TypeName}_{Item.Amount}_{Price.ItemType.TypeName}_{Price.Amount}");
}

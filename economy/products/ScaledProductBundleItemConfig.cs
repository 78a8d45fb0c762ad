/*
 * Lets the base class build the product, then multiplies the amounts of goods and price by factors
 * looked up by type name, each in its own table. Tables are read in `Create`, so a new one affects
 * only products made later. Until they are set, nothing is scaled.
 */
namespace Tallymar;

/// A product whose goods and price grow with the player's way. Only whole products are scaled: `CreatePrice` alone gives the base price.
public class ScaledProductBundleItemConfig : ProductBundleItemConfig, IScaledItemConfig, IScaledPriceItemConfig
{
    IReadOnlyDictionary<string, float> _scaleTable = new Dictionary<string, float>();
    IReadOnlyDictionary<string, float> _priceScaleTable = new Dictionary<string, float>();

    public virtual void SetScaleTable(IReadOnlyDictionary<string, float> scaleTable) => _scaleTable = scaleTable;

    public virtual void SetPriceScaleTable(IReadOnlyDictionary<string, float> priceScaleTable) => _priceScaleTable = priceScaleTable;

    public override IEconomyItem Create(int amount)
    {
        var item = base.Create(amount);
        // Without a `BundleItem` as goods, the price stays unscaled too.
        if (item is not IProductItem { ReceivedItem: BundleItem bundle } product)
            return item;
        foreach (var child in bundle.ChildItems)
            Scale(child, _scaleTable);
        Scale(product.Price, _priceScaleTable);
        return product;
    }

    static void Scale(IEconomyItem item, IReadOnlyDictionary<string, float> table)
    {
        // A factor of 1.5 turns 5 into 7, as the cast cuts off the fraction; types missing from
        // the table keep their amount.
        if (table.TryGetValue(item.TypeName, out var factor))
            item.Amount = (int)(factor * item.Amount);
    }
}

namespace Wendlow;

/// The looks of the day, at their price in an offer.
public class OfferwallCosmeticSectionFragmentViewController : OfferwallSectionFragmentViewController
{
    public CosmeticItemConfigs CosmeticConfigList { get; set; } = null!;

    protected override void PopulateProducts()
    {
        var candidates =
            from product in CosmeticConfigList.GetProductItems()
            let price = product.CreateOfferPrice()
            where price.TypeName != nameof(FreeItemConfig) && product.Cosmetic.CanPurchase
            select new OfferwallProduct { Item = product.CreateOffer(), Price = OfferwallProduct.LineOf(price) };
        View.SetProducts(Draw(candidates, onlyOnePrice: false), VisualsPrefab);
    }

    protected override IEconomyItem PriceProduct(OfferwallProduct entry) =>
        new ProductItem(entry.Item.Amount, entry.TypeName, new BundleItem(1, PaymentType, []), entry.Price.EconomyItem(), $"{PaymentType} - {entry.TypeName}");
}

namespace Wendlow;

/// The looks of the day, at their price in an offer.
public class OfferwallCosmeticSectionFragmentViewController : OfferwallSectionFragmentViewController
{
    public CosmeticItemConfigs CosmeticConfigList { get; set; } = null!;

    /// Null for a look that is not among those of its seed.
    public IProductItem? OfferOf(Cosmetic look) => DrawLooks().Select(entry => entry.Item).OfType<IProductItem>()
        .FirstOrDefault(offer => offer.ReceivedItem.TypeName == look.TypeName);

    protected override void PopulateProducts() => View.SetProducts(DrawLooks(), VisualsPrefab);

    protected override IEconomyItem PriceProduct(OfferwallProduct entry) =>
        new ProductItem(entry.Item.Amount, entry.TypeName, new BundleItem(1, PaymentType, []), entry.Price.EconomyItem(), $"{PaymentType} - {entry.TypeName}");

    List<OfferwallProduct> DrawLooks() => Draw(
        from product in CosmeticConfigList.GetProductItems()
        let price = product.CreateOfferPrice()
        where price.TypeName != nameof(FreeItemConfig) && product.Cosmetic.CanPurchase
        select new OfferwallProduct { Item = product.CreateOffer(), Price = OfferwallProduct.LineOf(price) }, onlyOnePrice: false);
}

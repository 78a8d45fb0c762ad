namespace Tallymar;

/// Sells one cosmetic.
public sealed class CosmeticProductItemFactory(Cosmetic cosmetic) : IProductItemFactory, IOverridableItemFactory
{
    RemoteBundleLineItem? _overriddenPrice;

    public Cosmetic Cosmetic => cosmetic;
    public string TypeName => cosmetic.Id + "Product";

    /// The statistics know it by this spelling.
    public string TrackingPaymentType => "CostmeticProduct";

    public Type ItemTransactorType => typeof(BundleTransactor);
    public Type ProductTransactorType => _overriddenPrice.Or(cosmetic.Price).ProductTransactorType();

    public IProductItem Create() => Product(CreatePrice(), TrackingPaymentType);

    /// One, whatever the amount. The statistics count these apart, by the right spelling.
    public IEconomyItem Create(int amount) => Product(CreatePrice(), "CosmeticProduct");

    public IProductItem CreateOffer() => Product(CreateOfferPrice(), TrackingPaymentType);

    public IEconomyItem CreateReceivedItem() => cosmetic.Create(1);

    public IEconomyItem CreatePrice() => _overriddenPrice.Or(cosmetic.Price).EconomyItem();

    public IEconomyItem CreateOfferPrice() => cosmetic.GetOfferPrice().EconomyItem();

    /// `json` is a `RemoteJsonProductBundleItemConfig`, of which only the price counts.
    public void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json) =>
        _overriddenPrice = RemoteProductBundleItemConfig.Read(items, json).Price;

    public override string ToString() => TypeName;

    ProductItem Product(IEconomyItem price, string trackingPaymentType) => new(1, TypeName, CreateReceivedItem(), price, trackingPaymentType);
}

namespace Tallymar;

public class ProductBundleItemConfig : BundleItemConfig, IProductItemFactory
{
    RemoteBundleLineItem? _overriddenPrice;

    /// The game's own price. What is asked stands in `Create().Price`.
    public BundleLineItem Price { get; set; }

    /// How much more it holds than the plain offer, as a share of that.
    public float BaseProductBundleItemExtra { get; set; }

    public virtual string? TrackingPaymentType { get; set; }

    public virtual Type ProductTransactorType => _overriddenPrice.Or(Price).ProductTransactorType();

    public virtual IProductItem Create() => (IProductItem)Create(1);

    public override IEconomyItem Create(int amount) => new ProductItem(amount, TypeName, CreateReceivedItem(), CreatePrice(), TrackingPaymentType);

    public virtual IEconomyItem CreateReceivedItem() => new BundleItem(1, TypeName, ChildItems());

    public virtual IEconomyItem CreatePrice() => _overriddenPrice.Or(Price).EconomyItem();

    /// `json` is a `RemoteJsonProductBundleItemConfig`. Without any received items only the price changes.
    public override void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json)
    {
        var config = RemoteProductBundleItemConfig.Read(items, json);
        if (config.ReceivedItems.Count > 0)
            SetBundleItems(config.ReceivedItems);
        SetPrice(config.Price);
    }

    /// Counts instead of the game's own price, unless it has no item type.
    public void SetPrice(RemoteBundleLineItem? line) => _overriddenPrice = line;
}

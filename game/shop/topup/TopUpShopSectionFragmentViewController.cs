namespace Wendlow;

/// More of one currency. Told how much she needs, it prefers the products that are more than enough.
public class TopUpShopSectionFragmentViewController : ProductSectionFragmentViewController
{
    IItemFactory? _minAmountProduct;
    int _minAmount;

    /// The smallest first. The currency is the first of each one's goods.
    public IReadOnlyList<ProductBundleItemConfig> Products { get; set; } = [];

    public string TrackingReason { get; set; } = "TopUp";

    /// Counts from the next `Load` on.
    public void SetMinAmountNeeded(IItemFactory? cashItemConfig, int amount)
    {
        _minAmountProduct = cashItemConfig;
        _minAmount = amount;
    }

    protected override void PopulateProducts() => Show(Fitting().Take(Math.Max(1, ProductCount)));

    protected override PaymentExtraData PaymentContext(IEconomyItem reward, IEconomyItem purchaseItem) =>
        new($"{TrackingReason} - {Name}", $"{reward.TypeName} {purchaseItem.TypeName}", reward.TypeName);

    /// When too few would do, the largest ones.
    IEnumerable<ProductBundleItemConfig> Fitting()
    {
        if (_minAmountProduct is not { } currency || _minAmount < 1)
            return Products;
        var balance = Wallet.Economy.AmountOf(currency);
        var scale = Wallet.Economy.GetItemFactoryScale(currency);
        var enough = Products.Where(product =>
            product.ChildItems() is [var first, ..] && first.TypeName == currency.TypeName && balance + scale * first.Amount > _minAmount).ToList();
        return enough.Count > ProductCount ? enough : Products.TakeLast(ProductCount);
    }
}

namespace Wendlow;

/// Sells the right to go on. Its host may name other products for one showing.
public class PlayOnSectionFragmentViewController : ProductSectionFragmentViewController, IOverridableProducts
{
    IReadOnlyList<ProductBundleItemConfig> _products = [];
    IReadOnlyList<ProductBundleItemConfig>? _overrideProducts;

    public IReadOnlyList<ProductBundleItemConfig> Products { get => _overrideProducts ?? _products; set => _products = value; }

    public string TrackingReason { get; set; } = "PlayOn";

    public override Task Load(FlowStack stack, CancellationToken token)
    {
        _overrideProducts = null;
        return base.Load(stack, token);
    }

    public override Task Unload(CancellationToken token)
    {
        _overrideProducts = null;
        return base.Unload(token);
    }

    /// No more than it has of its own. Given none, it keeps those.
    public virtual void OverrideProducts(IReadOnlyList<ProductBundleItemConfig> products)
    {
        _overrideProducts = products.Count == 0 ? null : [.. products.Take(_products.Count)];
        if (View.IsAlive())
            PopulateProducts();
    }

    protected override void PopulateProducts() => Show(Products);

    protected override PaymentExtraData PaymentContext(IEconomyItem reward, IEconomyItem purchaseItem) =>
        new(TrackingReason, purchaseItem.TypeName, reward.TypeName);
}

namespace Tallymar;

/// The cell of one product: what it gives, what it costs, and the button that buys it.
public class ShopItemView : BaseShopItemView
{
    public ItemVisualsHandle? ShopItemViewVisuals { get; init; }
    public EconomyItemView? PriceItemView { get; init; }

    /// Shows the goods; of a bundle the first.
    public EconomyItemView? ItemView { get; init; }

    public IReadOnlyList<IItemViewFeature?> Features { get; init; } = [];

    public Button? PurchaseButton
    {
        get;
        init
        {
            field = value;
            value?.Clicked += () => OnClickAction?.Invoke(this);
        }
    }

    /// The item that was shown last, which need not be the bound one.
    public IEconomyItem? Item { get; protected set; }

    protected Action<IClickableItemView>? OnClickAction { get; set; }

    public override void Init(Economy economy, IItemFactory? factory, IEconomyItem? item)
    {
        Item = item;
        if (item is IProductItem product)
        {
            ShowPrice(economy, product);
            ItemView?.Init(product.ReceivedItem is BundleItem { ChildItems: [var first, ..] } ? first : product.ReceivedItem);
        }
        if (item == null || ShopItemViewVisuals?.GetVisualConfig(item) is not { } look)
            return;
        foreach (var feature in Features)
            feature?.Init(item, economy, look);
        SetFromVisualConfig(item, look);
    }

    public override void RefreshPrice(Economy economy)
    {
        if (Item is IProductItem product)
            ShowPrice(economy, product);
    }

    public override void RegisterCallback(Action<IClickableItemView> action) => OnClickAction = action;

    public override void UnregisterCallback() => OnClickAction = null;

    /// For cells that read more from the look than their features do.
    protected virtual void SetFromVisualConfig(IEconomyItem item, IItemVisualConfig visualConfig) { }

    protected virtual void ShowPrice(Economy economy, IProductItem product)
    {
        (PriceItemView as IEconomyDependentItemView)?.Init(economy, economy.GetFactory(product.Price.TypeName)!);
        PriceItemView?.Init(product.Price);
    }
}

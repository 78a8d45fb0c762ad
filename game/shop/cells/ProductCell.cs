namespace Wendlow;

/// What the game's cells have in common: the first of the goods stands large, the others in a line, and the price is the button.
public abstract class ProductCell : ShopBundleItemView
{
    readonly PriceButtonItemView _price;

    protected ProductCell(EconomyAssets items, Row extras, float priceHeight = 104) : base(new(extras))
    {
        Extras = extras;
        // The usual look names the product, so that the service can give a new one its name in one place.
        ShopItemViewVisuals = items.RowVisuals;
        BundleItemViewVisuals = items.ContentVisuals;
        PriceItemView = _price = new(items.RowVisuals, priceHeight);
        PurchaseButton = _price.Button;
    }

    public ShineEffect Shine { get; } = new();

    /// The goods after the first.
    protected Row Extras { get; }

    public void ShowSpending() => Wallet.ShowSpending(_price);

    protected override void SetupItems()
    {
        base.SetupItems();
        if (BundleItemCells.GetItemViews() is [var first and not IRequirement, ..] && first.GetItem() == ItemView?.GetItem())
            BundleItemCells.GiveBack(first);
        Extras.Active = BundleItemCells.GetItemViews().Count > 0;
    }

    /// Nobody should pay for what she has no room for.
    protected override void ShowPrice(Economy economy, IProductItem product)
    {
        // Dice grow back too, but are paid like cash. What stands for a gift is something of which she can have only one.
        _price.RefillIsGift = economy.GetFactory(product.Price.TypeName) is RechargableItemConfig { MaxAmount: 1 };
        base.ShowPrice(economy, product);
        if (product.ReceivedItem is IBundleItem { ChildItems: [var only] } && _price.AvailableStateChanger.CurrentState
            && economy.GetFactory(only.TypeName) is CappedItemConfig capped && economy.AmountOf(capped) >= capped.MaxAmount)
            _price.Refuse(Terms.Get("Full"));
    }
}

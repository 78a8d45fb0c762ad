namespace Wendlow;

/// The shop behind the plus of the counters.
public sealed class MainShopViewController : ShopViewController
{
    public ItemConfigList ItemConfigList { get; set; } = null!;

    /// Those of a group in the list count one by one.
    public IReadOnlyList<IEconomyItem> GetProducts() =>
        [.. ItemConfigList.GetItems().SelectMany(type => type is ShelfItemConfig group ? group.ChildItems() : [type.Create(1)])];

    public void Stock(Economy economy) => Init(economy, GetProducts());

    /// Prices and goods grow with the journey, so the products are made anew for each visit.
    public override void InitView(ShopView view)
    {
        Stock(Economy);
        base.InitView(view);
    }

    protected override Task InternalPush(FlowStack stack, ShopView view, CancellationToken token)
    {
        ShopActive = true;
        return base.InternalPush(stack, view, token);
    }

    protected override Task CollectItem(BaseShopItemView cell, IEconomyItem item, CancellationToken token)
    {
        (cell as ProductCell)?.ShowSpending();
        if (cell.GetItem() is IProductItem product)
            ReportPrice(product.Price);
        return base.CollectItem(cell, item, token);
    }

    /// Spare cash is cash to the statistics, and a watched film is no balance.
    static void ReportPrice(IEconomyItem price)
    {
        if (Wallet.Economy.GetFactory(price.TypeName) is HasCashForLocalsController spare)
            Wallet.ReportUsed(spare.CashItemConfig.Create(price.Amount), "Purchase");
        else if (Wallet.Economy.GetFactory(price.TypeName) is not IProductPriceItemFactory)
            Wallet.ReportUsed(price, "Purchase");
    }
}

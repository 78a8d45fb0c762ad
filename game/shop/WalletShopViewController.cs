namespace Wendlow;

/// A shop whose prices are seen to leave its buttons.
public abstract class WalletShopViewController : ShopViewController
{
    protected sealed override Task CollectItem(BaseShopItemView cell, IEconomyItem item, CancellationToken token)
    {
        // A shop that has hidden itself for the goods has no button from which the price could leave.
        if (!CloseAndHideAfterPurchase)
            (cell as ProductCell)?.ShowSpending();
        return ShowGoods(cell, item, token);
    }

    protected virtual Task ShowGoods(BaseShopItemView cell, IEconomyItem item, CancellationToken token) => base.CollectItem(cell, item, token);
}

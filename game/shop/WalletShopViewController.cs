namespace Wendlow;

/// A shop whose prices are seen to leave its buttons.
public abstract class WalletShopViewController : ShopViewController
{
    protected sealed override Task CollectItem(BaseShopItemView cell, IEconomyItem item, CancellationToken token)
    {
        // A shop that has made room for the goods has no button left, and a goal that was reached in an offer is not taken.
        if (!CloseAndHideAfterPurchase && Economy.GetFactory((item as IProductItem)?.Price.TypeName ?? "") is not OfferFeatureContent)
            (cell as ProductCell)?.ShowSpending();
        return ShowGoods(cell, item, token);
    }

    protected virtual Task ShowGoods(BaseShopItemView cell, IEconomyItem item, CancellationToken token) => base.CollectItem(cell, item, token);
}

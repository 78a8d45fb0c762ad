namespace Wendlow;

/// A shop whose prices are seen to leave its buttons.
public abstract class WalletShopViewController : ShopViewController
{
    protected sealed override Task CollectItem(BaseShopItemView cell, IEconomyItem item, CancellationToken token)
    {
        // Nothing is seen to leave where the shop has hidden itself for the goods, or where the price is a goal reached in an offer, which she keeps.
        if (!CloseAndHideAfterPurchase && Economy.GetFactory((item as IProductItem)?.Price.TypeName ?? "") is not OfferFeatureContent)
            (cell as ProductCell)?.ShowSpending();
        return ShowGoods(cell, item, token);
    }

    protected virtual Task ShowGoods(BaseShopItemView cell, IEconomyItem item, CancellationToken token) => base.CollectItem(cell, item, token);
}

namespace Wendlow;

/// A shop whose prices come out of the wallet. The statistics hear of each purchase under the screen's `PaymentExtraData`.
public abstract class WalletShopViewController : ShopViewController
{
    protected sealed override Task CollectItem(BaseShopItemView cell, IEconomyItem item, CancellationToken token)
    {
        Wallet.ReportPurchase((IProductItem)item, PaymentExtraData);
        // A shop that has made room for the goods has no button left from which the price could leave.
        if (!CloseAndHideAfterPurchase)
            (cell as ProductCell)?.ShowSpending();
        return ShowGoods(cell, item, token);
    }

    protected virtual Task ShowGoods(BaseShopItemView cell, IEconomyItem item, CancellationToken token) => base.CollectItem(cell, item, token);
}

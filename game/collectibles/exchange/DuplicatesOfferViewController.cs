namespace Wendlow;

/// Trades cards that the player has twice for new packs.
public sealed class DuplicatesOfferViewController : ShopViewController
{
    protected override Task CollectItem(BaseShopItemView cell, IEconomyItem item, CancellationToken token)
    {
        Wallet.ReportPurchase((IProductItem)item, PaymentExtraData);
        return base.CollectItem(cell, item, token);
    }
}

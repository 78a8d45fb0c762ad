namespace Wendlow;

/// Whatever she buys here, her team gets what the second product holds.
public sealed class TeamOfferViewController : SimpleThemedOfferViewController
{
    Task _sending = Task.CompletedTask;

    /// The gift leaves as she pays, so that quitting over her own goods does not lose it.
    protected override void CountPurchase(BaseShopItemView cell, IProductItem product)
    {
        base.CountPurchase(cell, product);
        _sending = SendGift();
    }

    protected override async Task EndPurchase(bool success, BaseShopItemView cell, IProductItem product)
    {
        try
        {
            if (success && !_sending.IsCompleted)
                ShowLoading();
            if (success)
                await _sending;
        }
        finally
        {
            HideLoading();
            await base.EndPurchase(success, cell, product);
        }
    }

    async Task SendGift()
    {
        if (ShopItems is not [_, IProductItem gift, ..])
            return;
        // Unscaled: each mate's own journey scales it when she claims it.
        var goods = (Economy.GetFactory(gift.TypeName) as ProductBundleItemConfig)?.CreateReceivedItem() ?? gift.ReceivedItem;
        var json = Json.Write(goods.GetRemoteJsonBundleLineItemList());
        Log.Info($"TeamOfferViewController: Sending reward to team: {json}");
        await WendlowManager.TeamsManager.SendTeamReward(json);
    }
}

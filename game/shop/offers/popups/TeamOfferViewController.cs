namespace Wendlow;

/// Whatever she buys here, her team gets what the second product holds.
public sealed class TeamOfferViewController : SimpleThemedOfferViewController
{
    protected override async Task EndPurchase(bool success, BaseShopItemView cell, IProductItem product)
    {
        await base.EndPurchase(success, cell, product);
        if (!success || ShopItemViews is not [_, IProductItem gift, ..])
            return;
        // Unscaled: each mate's own journey scales it when she claims it.
        var goods = (Economy.GetFactory(gift.TypeName) as ProductBundleItemConfig)?.CreateReceivedItem() ?? gift.ReceivedItem;
        var json = Newtonsoft.Json.JsonConvert.SerializeObject(goods.GetRemoteJsonBundleLineItemList());
        Log.Info($"TeamOfferViewController: Sending reward to team: {json}");
        await WendlowManager.TeamsManager.SendTeamReward(json);
    }
}

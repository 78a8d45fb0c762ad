namespace Wendlow;

/// The main shop.
partial class GameEntryPointInjector
{
    static void ReportPurchase(IEconomyItem item, bool success)
    {
        if (success)
            Wallet.ReportGot(item, "Purchase");
    }

    void StockShop()
    {
        var economy = Injector.Economy;
        foreach (var shelf in assets.All<ShelfItemConfig>())
            shelf.TakeInNewProducts(Injector.GetStagedItems<RemoteProductBundleItemFactory>());
        assets.ShopPages.ShopTab.ShopSubTabs = assets.ShopPages.SubTabs();
        assets.Shop.MainShop.SetOnPurchaseResult(ReportPurchase);
        assets.Shop.CollectScreen.InitHUD(assets.Home.CurrencyHUD, economy);
    }
}

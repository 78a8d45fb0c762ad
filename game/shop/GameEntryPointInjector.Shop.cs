namespace Wendlow;

/// Stocks the shop.
partial class GameEntryPointInjector
{
    /// The creator whom she supports learns of what she buys. What is free, costs a film or is paid with the steps of an offer is not bought.
    void CreditCreator(IProductItem product, string reason)
    {
        var price = product.Price;
        if (!CreatorSupport.IsActive || price.Amount < 1
            || EconomyInjector.Economy.GetFactory(price.TypeName) is IProductPriceItemFactory or OfferFeatureContent)
            return;
        var name = assets.Items.RowVisuals.GetVisualConfig(product)?.GetName(1) ?? "";
        WendlowManager.OlvixCreators.LogTransaction(WendlowUserDataManager.DiverCreatorCode!, product.TypeName, Terms.OrText(name), price.Amount,
            price.TypeName, transactionId: Guid.NewGuid().ToString("N"), test: WendlowUserDataManager.DevMode).Forget();
    }

    void StockShop()
    {
        var economy = EconomyInjector.Economy;
        economy.Purchased += CreditCreator;
        foreach (var shelf in assets.All<ShelfItemConfig>())
            shelf.TakeInNewProducts(EconomyInjector.GetStagedItems<RemoteProductBundleItemFactory>());
        assets.ShopPages.ShopTab.ShopSubTabs = assets.ShopPages.SubTabs();
        WendlowManager.CannotAffordViewController = assets.Shop.CannotAffordScreen;
        assets.Shop.CollectScreen.InitHUD(assets.Home.CurrencyHUD, economy);
    }
}

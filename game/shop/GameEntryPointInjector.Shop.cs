namespace Wendlow;

/// Stocks the shop, and says who hears of a purchase, wherever it is made.
partial class GameEntryPointInjector
{
    /// To the statistics spare cash is cash. Films, and goals reached in an offer, are not reported as spent: they take nothing from her.
    void ReportPurchase(IProductItem product, string reason)
    {
        var (price, type) = (product.Price, Injector.Economy.GetFactory(product.Price.TypeName));
        if (type is not (IProductPriceItemFactory or OfferFeatureContent))
            Wallet.ReportUsed((type as HasCashForLocalsController)?.CashItemConfig.Create(price.Amount) ?? price, reason);
        Wallet.ReportGot(product.ReceivedItem, reason);
    }

    /// The creator whom she supports learns of what she buys. What is free, costs a film or crowns the steps of an offer is not bought.
    void CreditCreator(IProductItem product, string reason)
    {
        var price = product.Price;
        if (!CreatorSupport.IsActive || price.Amount < 1 || Injector.Economy.GetFactory(price.TypeName) is IProductPriceItemFactory or OfferFeatureContent)
            return;
        var name = assets.Items.RowVisuals.GetVisualConfig(product)?.GetName(1) ?? "";
        WendlowManager.OlvixCreators.LogTransaction(WendlowUserDataManager.DiverCreatorCode!, product.TypeName, Terms.OrText(name), price.Amount,
            price.TypeName, transactionId: Guid.NewGuid().ToString("N"), test: WendlowUserDataManager.DevMode).Forget();
    }

    void StockShop()
    {
        var economy = Injector.Economy;
        economy.Purchased += ReportPurchase;
        economy.Purchased += CreditCreator;
        foreach (var shelf in assets.All<ShelfItemConfig>())
            shelf.TakeInNewProducts(Injector.GetStagedItems<RemoteProductBundleItemFactory>());
        assets.ShopPages.ShopTab.ShopSubTabs = assets.ShopPages.SubTabs();
        WendlowManager.CannotAffordViewController = assets.Shop.CannotAffordScreen;
        assets.Shop.CollectScreen.InitHUD(assets.Home.CurrencyHUD, economy);
    }
}

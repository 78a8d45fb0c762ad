namespace Wendlow;

/// Buying: the counters of the goods wait until the purchase is over.
partial class WendlowManager
{
    /// Does nothing when the player cannot pay. `loadingObject` is shown while the purchase runs.
    public static async Task PurchaseProduct(
        Func<Task>? onPurchased, IEconomyItem economyItem, CancellationToken token, Node? loadingObject = null, PaymentExtraData? paymentData = null)
    {
        var economy = Wallet.Economy;
        if (economyItem is not IProductItem product)
        {
            Log.Error("EconomyItem is not a product item");
            return;
        }
        if (!economy.CanPurchase(product))
            return;
        bool success;
        BeginPurchase(economy, product, paymentData);
        try
        {
            loadingObject?.Active = true;
            success = await economy.Purchase(product, token);
        }
        finally
        {
            loadingObject?.Active = false;
            EndPurchase(economy, product);
        }
        if (success && onPurchased != null)
            await onPurchased();
    }

    public static void BeginPurchase(Economy economy, IProductItem product, PaymentExtraData? paymentData = null)
    {
        KolvaneAnalytics.SetPaymentExtraData(paymentData ?? new(product.TrackingPaymentType ?? ""));
        foreach (var type in TypesOfGoods(economy, product))
            economy.PauseItemUpdatedCallbacks(type);
    }

    public static void EndPurchase(Economy economy, IProductItem product)
    {
        KolvaneAnalytics.ClearPaymentExtraData();
        foreach (var type in TypesOfGoods(economy, product))
            economy.ResumeItemUpdatedCallbacks(type, withUpdate: true);
    }

    static IEnumerable<IItemFactory> TypesOfGoods(Economy economy, IProductItem product)
    {
        IEnumerable<IEconomyItem> goods = product.ReceivedItem is IBundleItem bundle ? bundle.ChildItems : [product.ReceivedItem];
        return goods.Select(item => economy.GetFactory(item.TypeName)).OfType<IItemFactory>();
    }
}

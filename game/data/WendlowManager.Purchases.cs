namespace Wendlow;

/// Buying: the counters of the goods wait until the purchase is over.
partial class WendlowManager
{
    /// Does nothing when the player cannot pay. `loadingObject` is shown while the purchase runs, and the statistics hear its `reason`.
    public static async Task PurchaseProduct(Func<Task>? onPurchased, IEconomyItem economyItem, CancellationToken token,
        Node? loadingObject = null, PaymentExtraData? paymentData = null, string? reason = null)
    {
        var economy = Wallet.Economy;
        if (economyItem is not IProductItem product)
        {
            Log.Error("EconomyItem is not a product item");
            return;
        }
        var flow = new PurchaseFlow(economy, null, product)
        {
            Reason = reason ?? paymentData?.PaymentType,
            Begin = () => BeginPurchase(economy, product, paymentData),
            ShowLoading = () => loadingObject?.Active = true,
            HideLoading = () => loadingObject?.Active = false,
            End = _ =>
            {
                EndPurchase(economy, product);
                return Task.CompletedTask;
            },
        };
        if (await flow.Buy(token) && onPurchased != null)
            await onPurchased();
    }

    public static void BeginPurchase(Economy economy, IProductItem product, PaymentExtraData? paymentData = null)
    {
        KolvaneAnalytics.SetPaymentExtraData(paymentData ?? new(product.TrackingPaymentType ?? ""));
        economy.PauseCallbacksFor(product);
    }

    public static void EndPurchase(Economy economy, IProductItem product)
    {
        KolvaneAnalytics.ClearPaymentExtraData();
        economy.ResumeCallbacksFor(product);
    }
}

namespace Wendlow;

/// Buying: the counters of the goods wait until the purchase is over.
partial class WendlowManager
{
    /// Says what is missing for a purchase. None until the start has registered it.
    public static CannotAffordViewController? CannotAffordViewController
    {
        get => Own.Value.CannotAffordViewController;
        set => Own.Value.CannotAffordViewController = value;
    }

    /// A player who cannot pay is told so on the stack, if there is one; nothing else happens then.
    /// `onPurchased` begins in one stretch with the payment, so it may give the goods before its first `await`.
    /// `loadingObject` is shown while the purchase runs, and the statistics hear its `reason`.
    public static async Task PurchaseProduct(Func<Task>? onPurchased, IEconomyItem economyItem, CancellationToken token,
        Node? loadingObject = null, PaymentExtraData? paymentData = null, string? reason = null, FlowStack? stack = null)
    {
        var economy = Wallet.Economy;
        if (economyItem is not IProductItem product)
        {
            Log.Error("EconomyItem is not a product item");
            return;
        }
        var flow = new PurchaseFlow(economy, stack, product)
        {
            CannotAffordViewController = CannotAffordViewController,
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

    /// What the film brings flies to its counters from `view`. A film says itself when it brings nothing, so no `PurchaseFlow` does.
    public static async Task WatchFilm(ProductBundleItemConfig film, Node view, string reason, CancellationToken token)
    {
        var economy = Wallet.Economy;
        var product = (IProductItem)film.Create(1);
        var watched = false;
        economy.PauseCallbacksFor(product);
        try
        {
            watched = economy.CanPurchase(product) && await economy.Purchase(product, token, reason);
        }
        finally
        {
            if (!watched)
                economy.ResumeCallbacksFor(product);
        }
        if (!watched)
            return;
        // Each flight lets its counter go.
        foreach (var item in product.ReceivedItem.Parts())
            EconomyManager.Instance.AnimateCollection(item, view, default, token).Forget();
    }

    /// For screens that buy in steps of their own. Call `EndPurchase` in any case: the counters stand still until then.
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

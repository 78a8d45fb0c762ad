namespace Wendlow;

/// Shows a souvenir, and sells it to those who do not want to wait for their luck.
public sealed class SouvenirInfoViewController : ManagedViewController<SouvenirInfoView>
{
    SouvenirItemConfig _souvenir = null!;

    /// The same for every souvenir.
    public ProductBundleItemConfig ProductItem { get; set; } = null!;

    public BaseViewController? CannotAffordScreen { get; set; }

    bool IsOwned => Wallet.Economy.AmountOf(_souvenir) > 0;

    public void Init(SouvenirItemConfig souvenir) => _souvenir = souvenir;

    public override void InitView(SouvenirInfoView view) =>
        view.Init(_souvenir, IsOwned, ScoreConfig.Current.ScorePerSouvenir, ProductItem.Create().Price);

    protected override Task InternalPush(FlowStack stack, SouvenirInfoView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add("Purchase", view.PurchaseButton.OnClickAsync, Purchase);
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
    });

    Task Purchase()
    {
        if (IsOwned)
            return Task.CompletedTask;
        var product = ProductItem.Create();
        return new PurchaseFlow(Wallet.Economy, Stack, product)
        {
            CannotAffordViewController = CannotAffordScreen,
            ShowLoading = () => View.LoadingContent.Active = true,
            HideLoading = () => View.LoadingContent.Active = false,
            OnPurchaseResult = (_, success) =>
            {
                if (success)
                    PurchaseSuccessful(product);
            },
        }.Run(Token);
    }

    void PurchaseSuccessful(IProductItem product)
    {
        Wallet.ReportPurchase(product, "Souvenir");
        Wallet.Earn(_souvenir.Create(1), "Souvenir");
        Wallet.ShowSpending(product.Price, View.PurchaseButton);
        KolvaneTrackingController.Instance?.LogEvent("Souvenir_Bought",
            new Dictionary<string, string?> { ["CityId"] = $"{_souvenir.CityId}", ["Id"] = $"{_souvenir.Id}" });
        View.PlayReceivedAnimation(Token).Forget();
    }
}

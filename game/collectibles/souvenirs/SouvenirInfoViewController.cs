namespace Wendlow;

/// Shows a souvenir, and sells it to those who do not want to wait for their luck.
public sealed class SouvenirInfoViewController : ManagedViewController<SouvenirInfoView>
{
    SouvenirItemConfig _souvenir = null!;

    public SouvenirInfoViewController() => ViewLoader = ViewLoader.Template(() => new SouvenirInfoView());

    /// The same for every souvenir.
    public ProductBundleItemConfig ProductItem { get; set; } = null!;

    bool IsOwned => Wallet.Economy.AmountOf(_souvenir) > 0;

    public void Init(SouvenirItemConfig souvenir) => _souvenir = souvenir;

    public override void InitView(SouvenirInfoView view)
    {
        var product = ProductItem.Create();
        view.Init(_souvenir, IsOwned, ScoreConfig.Current.ScorePerSouvenir, product.Price, Wallet.Economy.CanPurchase(product));
    }

    protected override Task InternalPush(FlowStack stack, SouvenirInfoView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add("Purchase", view.PurchaseButton.OnClickAsync, Purchase);
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
    });

    async Task Purchase()
    {
        if (IsOwned)
            return;
        var product = ProductItem.Create();
        if (!await Wallet.Buy(product, "Souvenir", Token))
        {
            View.Refuse();
            return;
        }
        Wallet.Earn(_souvenir.Create(1), "Souvenir");
        Wallet.ShowSpending(product.Price, View.PurchaseButton);
        FirebaseManager.LogEvent("Souvenir_Bought", new Dictionary<string, string> { ["CityId"] = $"{_souvenir.CityId}", ["Id"] = $"{_souvenir.Id}" });
        View.PlayReceivedAnimation(Token).Forget();
    }
}

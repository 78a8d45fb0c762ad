namespace Wendlow;

/// Shows a souvenir, and sells it to those who do not want to wait for their luck.
public sealed class SouvenirInfoViewController : ManagedViewController<SouvenirInfoView>
{
    SouvenirItemConfig _souvenir = null!;

    public SouvenirInfoViewController() => ViewLoader = ViewLoader.Template(() => new SouvenirInfoView());

    /// Where a journey begins. It grows like all prices.
    public int Price { get; set; }

    public ScriptableObjectItemConfig Currency { get; set; } = null!;

    bool IsOwned => Wallet.Economy.AmountOf(_souvenir) > 0;

    IEconomyItem CurrentPrice => Currency.Create((int)(Price * WendlowUserDataManager.GetProgressionCityConfig().LocalsCashScale));

    public void Init(SouvenirItemConfig souvenir) => _souvenir = souvenir;

    public override void InitView(SouvenirInfoView view) =>
        view.Init(_souvenir, IsOwned, ScoreConfig.Current.ScorePerSouvenir, CurrentPrice, Wallet.Economy.CanRemove(CurrentPrice));

    protected override Task InternalPush(FlowStack stack, SouvenirInfoView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add("Purchase", view.PurchaseButton.OnClickAsync, Purchase);
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
    });

    async Task Purchase()
    {
        if (IsOwned)
            return;
        if (!await Wallet.Buy(_souvenir.Create(1), CurrentPrice, "Souvenir", Token))
        {
            View.Refuse();
            return;
        }
        Wallet.ShowSpending(CurrentPrice, View.PurchaseButton);
        FirebaseManager.LogEvent("Souvenir_Bought", new Dictionary<string, string> { ["CityId"] = $"{_souvenir.CityId}", ["Id"] = $"{_souvenir.Id}" });
        View.PlayReceivedAnimation(Token).Forget();
    }
}

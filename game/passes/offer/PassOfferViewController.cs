namespace Wendlow;

/// Sells the gold and the diamond track of the season that runs. Her team gets a gift with each, but the service allows one an hour.
public sealed class PassOfferViewController : WalletShopViewController
{
    const string Cash = "Cash";

    /// The end of the season in which the popup was opened, in Unix seconds.
    long _seasonEnd = -1;

    public PassOfferViewController()
    {
        CloseAndHideAfterPurchase = true;
        PaymentExtraData = Olvix.PaymentExtraData.PassPaymentType;
    }

    public PassInfoViewController PassInfoViewController { get; set; } = null!;
    /// That of the events: a pass is one.
    public EventFeatureController OfferFeatureController { get; set; } = null!;
    public TravelPassEventContent PassEventContent { get; set; } = null!;
    public CurrencyItemConfig GoldConfig { get; set; } = null!;
    public ProductBundleItemConfig Tier1Product { get; set; } = null!;
    public ProductBundleItemConfig Tier2Product { get; set; } = null!;
    public ProductBundleItemConfig Tier3Product { get; set; } = null!;
    public RechargableItemConfig DiceItemConfig { get; set; } = null!;

    /// The season that runs; null between two seasons.
    public IPeriodConfig? TimedFeature => OfferFeatureController.GetActiveFeatures()
        .Where(pair => pair.TypeName == PassEventContent.TypeName).Select(pair => pair.Feature).OfType<IPeriodConfig>().FirstOrDefault();

    protected override bool IsOver => OlvixApi.AssumedBackendTime.ToUnixTimestamp() >= _seasonEnd;

    public override void InitView(ShopView view)
    {
        Init(Wallet.Economy, [Tier1Product.Create(1), Tier2Product.Create(1), Tier3Product.Create(1)]);
        _seasonEnd = TimedFeature?.EndTime(OlvixApi.AssumedBackendTime).ToUnixTimestamp() ?? -1;
        var refusal = IsOver || !PassEventContent.IsUnlocked ? "Pass/NoSeason"
            : WendlowUserDataManager.GetPassTierType() == PassTierType.Tier2 ? "Pass/AllOpen"
            : null;
        if (refusal != null)
        {
            Scene.First<HomeView>()?.Explain(Terms.Get(refusal));
            view.Active = false;
            Close();
            return;
        }
        base.InitView(view);
        if (view is not PassOfferView offer)
            return;
        offer.AlreadyHasGold(Economy.AmountOf(GoldConfig) > 0);
        offer.SetCashAmount(Total(Cash, PassTierType.Tier1), Total(Cash, PassTierType.Tier2));
        offer.SetDiceAmount(Total(DiceItemConfig.TypeName, PassTierType.Tier1), Total(DiceItemConfig.TypeName, PassTierType.Tier2));
        offer.SetDiceCapAmount(PassEventContent.PassDiceCapIncrease);
    }

    public Task ClickedInfoButton()
    {
        PassInfoViewController.Init(PassEventContent.Tiers);
        return Stack.Push(PassInfoViewController);
    }

    protected override Task Show(CancellationToken token) => IsClosing ? Task.CompletedTask : base.Show(token);

    protected override void AddShopItemAction(ShopView view, ForceableFlowActions actions, CancellationToken token)
    {
        base.AddShopItemAction(view, actions, token);
        actions.Add(NowAndThen.Look(() => IsOver, Close));
        if (view is not PassOfferView offer)
            return;
        foreach (var cell in offer.ProductViews)
            actions.Add(new FlowAction(cell.PurchaseButton!.OnClickAsync, () => ProcessShopItemClicked(cell, cell.GetItem(), token)));
        foreach (var button in offer.InfoButtons)
            actions.Add(new FlowAction(button.OnClickAsync, ClickedInfoButton));
    }

    protected override void CountPurchase(BaseShopItemView cell, IProductItem product) => WendlowUserDataManager.PurchasedPassExpiresAt = _seasonEnd;

    /// The counters go on first: the team may be slow to answer, or not answer at all.
    protected override async Task EndPurchase(bool success, BaseShopItemView cell, IProductItem product)
    {
        await base.EndPurchase(success, cell, product);
        if (success && WendlowManager.TeamsManager is { BelongsToTeam: true } teams)
            Guard.Await("The team did not get the gift of a pass.", async () =>
            {
                // Her mates see her name in gold if the service knows of the pass before the gift comes.
                await WendlowUserDataManager.SaveToBackend(true);
                await teams.SendPassReward();
            }).Forget();
    }

    /// What she would be paid of one type with this track and those below it.
    int Total(string typeName, PassTierType track) => PassEventContent.Tiers.Where(tier => tier.TierType <= track)
        .SelectMany(tier => tier.EconomyItems()).Where(item => item.TypeName == typeName).Sum(item => item.Amount);
}

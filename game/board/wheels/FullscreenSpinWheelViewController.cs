/*
 * Runs the wheel screen from offer to prize. Init with a state picks the loot table and draws the
 * prize before the view is filled; UpdateUI then shows the matching product and a neutral ring. A
 * click goes through BuySpin and ProcessShopItemClicked to the purchase, and only a successful one
 * reaches Spin, which gives the drawn prize and turns the wheel to it. A golden upgrade sets a new
 * state, which draws again, and offers the button once more on the same view.
 */
using static Wendlow.FullscreenSpinWheelItem;

namespace Wendlow;

/// The great wheel: she buys a spin, and sometimes is offered a golden one after it. The prize is drawn before the wheel is filled.
public sealed partial class FullscreenSpinWheelViewController : ManagedViewController<FullscreenSpinWheelView>, IAllCurrenciesHUDFilter
{
    /// <summary>
    /// WinningSector must stay below Sectors, or the drawn prize would not be placed in LootItems
    /// and the spin could not find it.
    /// </summary>
    public const int Sectors = 44, WinningSector = 22;

    const float ButtonDelay = 1, ButtonGrowing = 0.3f;
    const float UntilActions = 0.5f;

    Economy _economy = null!;
    /// <summary>
    /// The prize of the coming spin, replaced whenever the state is set. Spin gives exactly this
    /// item.
    /// </summary>
    IEconomyItem _rewardItem = null!;
    ProductBundleItemConfig _currentProductItemConfig = null!;
    SpinWheelLootTable _currentLootTable = null!;

    // The prizes and the price of a free spin, of one for a film, and of a golden one.
    public SpinWheelLootTable FreeLootTable { get; set; } = null!;
    public SpinWheelLootTable AdLootTable { get; set; } = null!;
    public SpinWheelLootTable IapLootTable { get; set; } = null!;
    public ProductBundleItemConfig FreeProductItemConfig { get; set; } = null!;
    public ProductBundleItemConfig AdProductItemConfig { get; set; } = null!;
    public ProductBundleItemConfig IapProductItemConfig { get; set; } = null!;

    public OddsViewController OddsViewController { get; set; } = null!;
    public SKColor GoldenColor { get; set; } = Hues.Gold;

    /// What is on the wheel once it spins, clockwise from the top.
    public List<SpinWheelLootItem> LootItems { get; } = [];

    public SpinItemState SpinItemState { get; private set; }

    public void Init(Economy economy) => _economy = economy;

    /// Called before every push.
    public void Init(SpinItemState state) => SetSpinWheelState(state);

    public void SetSpinWheelState(SpinItemState state)
    {
        // Set first, because ByState reads it. This method leaves the view alone, so it can run
        // before there is one; with a view on screen, UpdateUI has to follow.
        SpinItemState = state;
        _currentLootTable = ByState(FreeLootTable, AdLootTable, IapLootTable) ?? _currentLootTable;
        SetupSpinWheelRewards();
    }

    public void SetupSpinWheelRewards()
    {
        var entries = _currentLootTable.GetLootItems();
        var drawn = _currentLootTable.GetRandomLootItem() ?? throw new InvalidOperationException("The wheel has no prizes.");
        _rewardItem = drawn.RewardItem.EconomyItem();
        LootItems.Clear();
        // The table repeats round the wheel, except that the winning sector holds the drawn entry.
        // With 10 entries, sector 21 gets entry 1, sector 22 the drawn one and sector 23 entry 3.
        // The spin reads the winning sector to find the drawn entry's index in the table.
        LootItems.AddRange(Enumerable.Range(0, Sectors).Select(sector => sector == WinningSector ? drawn : entries[sector % entries.Count]));
    }

    public override void InitView(FullscreenSpinWheelView view) => UpdateUI();

    public void UpdateUI()
    {
        // Falls back to the former product when the state has none of its own.
        _currentProductItemConfig = ByState(FreeProductItemConfig, AdProductItemConfig, IapProductItemConfig) ?? _currentProductItemConfig;
        View.SpinWheelItem.Init(_currentProductItemConfig.Create(1));
        View.SpinWheelItem.Init(_economy, _currentProductItemConfig);
        View.SpinWheelItem.Setup(SpinItemState);
        // Before she has paid, the wheel must not tell what she would win.
        View.Spinner.Init(Ring(0), GoldenColor);
    }

    public Task InfoButtonClicked()
    {
        // Hands over the table of the current state, so the odds belong to the spin on offer.
        OddsViewController.SetLootTable(_currentLootTable);
        return Stack.Push(OddsViewController);
    }

    /// Does nothing when she cannot pay.
    public async Task ProcessShopItemClicked(BaseShopItemView itemView, IEconomyItem? item, CancellationToken token)
    {
        if (item is not IProductItem product)
            return;
        var purchase = new PurchaseFlow(_economy, null, product)
        {
            Begin = () => BeginPurchase(itemView, product),
            ShowLoading = ShowLoading,
            HideLoading = HideLoading,
            End = success =>
            {
                EndPurchase(success, itemView, product);
                // The button is set up again after a failed purchase as well as after a successful
                // one.
                itemView.Init(_economy, _currentProductItemConfig);
                return Task.CompletedTask;
            },
        };
        // Without a completed purchase neither the event is logged nor the wheel spun.
        if (!await purchase.Buy(token))
            return;
        KolvaneTrackingController.Instance?.LogEvent("SpinWheel", new Dictionary<string, string?> { ["Type"] = product.TypeName });
        await Spin(token);
    }

    public void BeginPurchase(BaseShopItemView itemView, IProductItem item) =>
        WendlowManager.BeginPurchase(_economy, item, new(_currentProductItemConfig.TrackingPaymentType ?? ""));

    /// The counters go on, whether she has bought or not.
    public void EndPurchase(bool success, BaseShopItemView itemView, IProductItem item) => WendlowManager.EndPurchase(_economy, item);

    /// <summary>
    /// The view may be gone while a purchase is still under way; then the assignment is skipped.
    /// </summary>
    public void ShowLoading() => View?.LoadingContent.Active = true;

    public void HideLoading() => View?.LoadingContent.Active = false;

    public override async Task InternalPush(FlowStack stack, FullscreenSpinWheelView view, CancellationToken token)
    {
        view.SetAndAnimateDefaultText(Terms.Get("SpinTheWheel"));
        // OfferSpin leaves the speed at 0, so the slow turning has to be started here.
        view.Spinner.SetTargetSpeed(IdleSpeed);
        // The back key is held for the half second in which the buttons do not answer yet.
        using (Flow.HoldBackKey())
            await Game.Seconds(UntilActions, token);
        await RunActions(actions =>
        {
            actions.Add(new FlowAction(view.CloseButton.OnClickAsync, Close));
            actions.Add(new FlowAction(view.InfoButton.OnClickAsync, InfoButtonClicked));
            actions.Add(new FlowAction(view.SpinWheelItem.PurchaseButton!.OnClickAsync, () => BuySpin(view.SpinWheelItem, token)));
        });
    }

    protected override Task Show(CancellationToken token)
    {
        OfferSpin();
        return base.Show(token);
    }

    /// The wheel rests, and the button comes a moment later.
    void OfferSpin()
    {
        View.Spinner.SetSpeed(0);
        SlabButton.LetGrow(View.SpinWheelItem, ButtonGrowing, ButtonDelay);
    }

    Task BuySpin(BaseShopItemView button, CancellationToken token)
    {
        if (button.GetItem() is { } item)
            Log.Info("Purchase item: " + item.TypeName);
        // The item is asked for at each click, so the same action also sells the golden spin once
        // UpdateUI has changed the product.
        return ProcessShopItemClicked(button, button.GetItem(), token);
    }

    /// <summary>
    /// Picks by the current state. A null result, from an unset property or an unknown state, makes
    /// the callers keep what they had.
    /// </summary>
    T? ByState<T>(T free, T ad, T golden) where T : class => SpinItemState switch
    {
        SpinItemState.FREE => free,
        SpinItemState.AD => ad,
        SpinItemState.GOLDEN => golden,
        _ => null,
    };
}

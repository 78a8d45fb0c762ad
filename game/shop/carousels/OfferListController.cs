/*
 * Runs a list of shop items from display to payout. A derived `InitView` calls `Init` with the
 * economy and the items before it fills the view; `AddActions` loads the view if needed, refreshes
 * prices and offers clicks on cells as an action. A click passes through `OnCellClicked` to
 * `ProcessShopItemClicked`, whose `PurchaseFlow` callbacks count the purchase, present the goods
 * and tidy up. These steps share `Economy` and `ShopItems`.
 */
namespace Wendlow;

/// Sells from a list inside another screen, and counts each purchase against the offers that sell the product.
public abstract class OfferListController<TView> : ContainerFragmentViewController<TView> where TView : OfferListView
{
    public EventFeatureController? OfferFeatureController { get; set; }
    public BaseViewController? PurchaseSuccessViewController { get; set; }
    public BaseViewController? PurchaseFailedViewController { get; set; }
    public BaseViewController? CannotAffordViewController { get; set; }

    /// What the statistics call the purchases made here.
    public string PaymentExtraData { get; set; } = Olvix.PaymentExtraData.NormalPaymentType;

    protected List<IEconomyItem> ShopItems { get; set; } = [];
    protected Economy Economy { get; set; } = null!;
    protected CityConfig? CityConfig { get; private set; }
    protected Action<IEconomyItem, bool>? OnPurchaseResult { get; private set; }
    protected virtual string SoldOutLog => "Offer cant be purchased more... refresh";

    /// <summary>
    /// Evaluated anew at each enumeration, so it follows the controller's current state. Without a
    /// controller it is empty, and features with other content are passed over.
    /// </summary>
    protected IEnumerable<(FeatureContentTuple Tuple, OfferFeatureContent Offer)> ActiveOffers =>
        from tuple in OfferFeatureController?.GetActiveFeatures() ?? []
        where tuple.FeatureContent is OfferFeatureContent
        select (tuple, (OfferFeatureContent)tuple.FeatureContent!);

    /// <summary>
    /// Only stores the value. Lists that use `CityConfig` hand it to their cells in `InitView`, so
    /// it has to be set before the view is loaded.
    /// </summary>
    public void Init(CityConfig? cityConfig) => CityConfig = cityConfig;

    /// <summary>
    /// Keeps the caller's list itself, not a copy: a product that sells out is later removed from
    /// it.
    /// </summary>
    public void Init(Economy economy, List<IEconomyItem> shopItems)
    {
        Economy = economy;
        ShopItems = shopItems;
    }

    /// After every purchase that she could afford, the callback hears what the goods were, and whether she got them.
    public void SetOnPurchaseResult(Action<IEconomyItem, bool>? callback) => OnPurchaseResult = callback;

    public bool IsEmpty() => ShopItems.Count == 0;

    public override Task Activate(CancellationToken token) => Game.NextFrame(token);

    public override Task Deactivate(CancellationToken token) => Game.NextFrame(token);

    /// The view is made at once, or its action would come too late for this pass.
    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        if (!View.IsAlive())
            Load(stack, token).Forget();
        // `Load` is not awaited, so the part of it that runs at once must already have set `View`
        // and, through `InitView`, `Economy`.
        View.RefreshPrices(Economy);
        AddShopItemAction(View, actions, token);
    }

    public async Task ProcessShopItemClicked(BaseShopItemView itemView, IEconomyItem? item, CancellationToken token)
    {
        // Nothing is bought while a choice is open, or when the item is no product.
        if (!itemView.HasAllChoices() || (item as IProductItem)?.WithChoices() is not { } product)
            return;
        // Carries the result of `Redraw` over to `End`. The `&&` in `Redraw` keeps a failed
        // purchase from being counted.
        var soldOut = false;
        var purchase = new PurchaseFlow(Economy, Stack, product)
        {
            Reason = PaymentExtraData,
            CannotAffordViewController = CannotAffordViewController,
            PurchaseFailedViewController = PurchaseFailedViewController,
            Begin = () => BeginPurchase(itemView, product),
            ShowLoading = ShowLoading,
            HideLoading = HideLoading,
            OnPurchaseResult = OnPurchaseResult,
            Redraw = success => soldOut = success && CountPurchase(product),
            Collect = async () =>
            {
                (itemView as ProductCell)?.ShowSpending();
                await CollectItem(itemView, product, token);
            },
            End = async success =>
            {
                // Done even when the view is gone, so that `IsEmpty` stays right; only giving back
                // the cell needs a living view.
                if (soldOut)
                    ShopItems.RemoveAll(it => it.TypeName == product.TypeName);
                if (soldOut && View.Alive)
                    View.GiveBack(itemView);
                await EndPurchase(success, itemView, product);
                // Checked after the await, since an override of `EndPurchase` may take time in
                // which the cell is destroyed.
                if (itemView.Alive)
                    itemView.Refresh();
            },
        };
        await ShopTabView.Busy(View, () => purchase.Run(token));
    }

    /// Counts one purchase. True when it was the last.
    public bool UpdateOfferAfterPurchase(OfferFeatureContent offerFeatureContent)
    {
        // A purchase is booked as one unit of the offer itself, before `CanPurchase` is asked, so
        // that the answer takes it into account.
        Economy.AddItem(offerFeatureContent.Create(1));
        if (offerFeatureContent.CanPurchase)
            return false;
        Log.Info(SoldOutLog);
        WendlowManager.OfferFeatureController.UpdateAndTrigger();
        return true;
    }

    protected virtual void AddShopItemAction(TView view, ForceableFlowActions actions, CancellationToken token) =>
        actions.Add(view.ShopItemCells.OnItemClickedAsync, cell =>
        {
            Log.Info($"Purchase item: {cell.TypeName}");
            return OnCellClicked(cell, token);
        });

    protected virtual Task OnCellClicked(BaseShopItemView cell, CancellationToken token) => ProcessShopItemClicked(cell, cell.GetItem(), token);

    protected virtual void BeginPurchase(BaseShopItemView itemView, IProductItem item) =>
        WendlowManager.BeginPurchase(Economy, item, new(PaymentExtraData));

    protected virtual Task EndPurchase(bool success, BaseShopItemView itemView, IProductItem item)
    {
        WendlowManager.EndPurchase(Economy, item);
        return Task.CompletedTask;
    }

    protected virtual void ShowLoading() => View.LoadingContent.Active = true;

    protected virtual void HideLoading() => View.LoadingContent.Active = false;

    protected virtual Task CollectItem(BaseShopItemView itemView, IEconomyItem item, CancellationToken token) =>
        PurchaseFlow.Tell(Stack, PurchaseSuccessViewController, item, (item as IProductItem)?.ReceivedItem as IBundleItem);

    /// For lists that are gathered anew each time they are shown.
    protected void UnloadWhenDisabled(TView view) => view.OnDisableAction = () =>
    {
        // Cleared first, so that the handler runs once for each time it is set.
        view.OnDisableAction = null;
        // Makes `IsEmpty` true again, which an `InitView` that skips a filled list needs in order
        // to gather anew.
        ShopItems = [];
        Unload(default).Forget();
    };

    /// Called in the moment of paying, so that the count is saved together with the goods. True when an offer is sold out by it.
    bool CountPurchase(IProductItem product)
    {
        var soldOut = false;
        foreach (var (_, offer) in ActiveOffers.Where(it => it.Offer.Sells(product.TypeName)))
        {
            Log.Info($"Offer found for item: {product.TypeName}. Updating offer purchases...");
            // `|=` calls the method even when `soldOut` is already true: if two offers sell the
            // product and the first sells out, the second is still counted.
            soldOut |= UpdateOfferAfterPurchase(offer);
        }
        return soldOut;
    }
}

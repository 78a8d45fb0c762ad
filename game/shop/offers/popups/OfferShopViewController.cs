namespace Wendlow;

/// The popup that sells an offer, and counts its purchases. Call `Init` before each push.
public class OfferShopViewController : WalletShopViewController, IDependentViewController<Economy, FeatureContentTuple>
{
    DateTime? _periodStart;

    protected FeatureContentTuple FeatureContentTuple { get; private set; }
    protected IFeature? Feature => FeatureContentTuple.Feature;

    /// None when the content is no offer. The products then stay as they were, and nothing is counted.
    protected OfferFeatureContent? OfferFeatureContent => FeatureContentTuple.FeatureContent as OfferFeatureContent;

    /// The popup belongs to the period in which it was opened: with the next one the count begins anew.
    protected override bool IsOver => Feature is IPeriodConfig period && (!Feature.IsEnabled || RunningSince(period) is not { } start || start != _periodStart);

    protected override string Reason => OfferFeatureContent?.OfferTypeTrackingId ?? PaymentExtraData;

    public virtual void Init(Economy economy, FeatureContentTuple featureContentTuple)
    {
        FeatureContentTuple = featureContentTuple;
        _periodStart = Feature is IPeriodConfig period ? RunningSince(period) : null;
        Init(economy, OfferFeatureContent?.GetProductItems() ?? ShopItems);
    }

    /// The offer comes before its products: ladders ask it where the player stands.
    public override void InitView(ShopView view)
    {
        ShowOffer(view);
        base.InitView(view);
    }

    protected override Task AddActions(ShopView view, FlowStack stack, ForceableFlowActions actions, CancellationToken token)
    {
        actions.Add(new FlowAction(WaitUntilOver, Close));
        return base.AddActions(view, stack, actions, token);
    }

    /// A button may still lead to an offer that is sold out. Then nothing can be bought.
    protected override void AddShopItemAction(ShopView view, ForceableFlowActions actions, CancellationToken token)
    {
        if (OfferFeatureContent is not { SellsInPopup: false })
            base.AddShopItemAction(view, actions, token);
    }

    protected override void CountPurchase(BaseShopItemView cell, IProductItem product)
    {
        if (OfferFeatureContent is { } offer && !IsOver)
            Economy.AddItem(offer.Create(1));
    }

    protected override async Task EndPurchase(bool success, BaseShopItemView cell, IProductItem product)
    {
        try
        {
            if (success && !IsOver)
                await UpdateOfferAfterPurchase();
        }
        finally
        {
            await base.EndPurchase(success, cell, product);
        }
    }

    protected virtual Task UpdateOfferAfterPurchase()
    {
        ShowOffer(View);
        DropSoldOut();
        return Task.CompletedTask;
    }

    /// The buttons of what is sold out go. Its popup stays, and says that none is left.
    protected void DropSoldOut()
    {
        if (OfferFeatureContent is { CanPurchase: false })
            WendlowManager.OfferFeatureController.UpdateAndTrigger();
    }

    /// For a cell that stands beside the list.
    protected void AddCellAction(ForceableFlowActions actions, ShopItemView cell, CancellationToken token) =>
        actions.Add(cell.TypeName, cell.PurchaseButton!.OnClickAsync, () => ProcessShopItemClicked(cell, cell.GetItem(), token));

    static DateTime? RunningSince(IPeriodConfig period)
    {
        var now = OlvixApi.AssumedBackendTime;
        return period.IsActive(now) ? period.StartTime(now) : null;
    }

    /// It takes a frame at least: a wait that is over at once sets off no action.
    async Task WaitUntilOver(CancellationToken token)
    {
        await Game.NextFrame(token);
        while (!IsOver)
            await Game.Seconds(1, token);
    }

    void ShowOffer(ShopView view)
    {
        if (view is not OfferShopView popup || OfferFeatureContent is not { } offer)
            return;
        popup.Init(Feature, offer);
        popup.ShowAmountLeft(offer);
    }
}

namespace Wendlow;

/// The next of the day's gifts, as long as there is one.
public sealed class NextGiftHUDController : OfferListController<NextGiftHUDView>
{
    public OfferFeatureContent Gifts { get; set; } = null!;

    /// The last one is an extra, which has no turn.
    IProductItemFactory? Next => ActiveOffers.Any(active => active.Offer == Gifts)
        ? Gifts.GetItemFactories().SkipLast(1).ElementAtOrDefault(Wallet.Economy.AmountOf(Gifts))
        : null;

    public override void InitView(NextGiftHUDView view)
    {
        Init(Wallet.Economy, Next is { } gift ? [gift.Create(1)] : []);
        view.Init(ShopItems, Economy, CityConfig);
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        // The gift may have been taken elsewhere, or have ended with the day.
        if (View.IsAlive() && Next?.TypeName != ShopItems.FirstOrDefault()?.TypeName)
            InitView(View);
        base.AddActions(stack, containingController, actions, token);
    }
}

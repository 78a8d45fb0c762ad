namespace Wendlow;

/// Fixed products and the banners of all offers that run, gathered each time the strip is shown.
public sealed class BannerOffersHUDController : OfferCarouselController
{
    public override void InitView(BannerOffersHUDView view)
    {
        UnloadWhenDisabled(view);
        if (!IsEmpty())
            return;
        foreach (var content in (OfferFeatureController?.GetActiveFeatures() ?? []).Select(tuple => tuple.FeatureContent))
            if (content is not OfferFeatureContent)
                Log.Info($"FeatureContent is not OfferFeatureContent, its type is: {content?.TypeName}");
        Gather([.. FixedProducts, .. BannerProducts]);
        view.Init(ShopItems, Economy, CityConfig);
        view.PrepareCarouselAfterContent();
    }

    /// While there is nothing to show, an offer may have begun. One that is shown may have been sold out in its popup.
    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        if (ShopItems.Exists(item => HasEnded(item.TypeName)))
            ShopItems = [];
        if (View.IsAlive() && IsEmpty())
            InitView(View);
        base.AddActions(stack, containingController, actions, token);
    }
}

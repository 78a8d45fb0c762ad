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
        view.Init(ShopItemViews, Economy, CityConfig);
        view.PrepareCarouselAfterContent();
    }
}

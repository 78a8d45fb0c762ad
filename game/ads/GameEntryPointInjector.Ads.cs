/*
 * Starts the advertisements and connects them to the economy and to WendlowManager.
 * PaceInterstitials must run before RegisterAds, which hands on the controller created there.
 */
namespace Wendlow;

/// Advertisements. The game goes on without them when their provider fails.
partial class GameEntryPointInjector
{
    RewardedInterstitialsController _interstitials = null!;

    void StartAds()
    {
        var config = assets.Ads.AdsConfig;
        new AdsManager(config.MakeProvider(), config.SdkKey).Init(config.RewardedAdUnitId, config.InterstitialAdUnitId, "", _kolvaneAnalytics);
    }

    /// <summary>
    /// If the offer's controller is no ShopViewController, the cast gives null and the offer popup
    /// is skipped.
    /// </summary>
    void PaceInterstitials() => SessionManager.Instance.RegisterListener(_interstitials = new(assets.Ads.InterstitialScreen,
        assets.Offers.NoAdsOffer.ViewController as ShopViewController, assets.Offers.NoAdsOffer, assets.Offers.OfferFeatureController));

    void RegisterAds()
    {
        assets.Products.AdPrices.Init(new RewardedAdViewer());
        WendlowManager.RewardedInterstitialsController = _interstitials;
        WendlowManager.AdFreeSubscriptionItemConfig = assets.Ads.AdFreeSubscription;
    }
}

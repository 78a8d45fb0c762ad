namespace Wendlow;

partial class Assets
{
    public AdAssets Ads => field ??= new(_catalogue, this);
}

/// Advertisements: who shows them, and the screens round them.
public sealed class AdAssets(Catalogue assets, Assets all)
{
    const int MinutesOfAYear = 525_600;

    public AdsConfig AdsConfig => assets.Get<AdsConfig>();

    /// The minutes that are left: each minute takes one.
    public RechargableItemConfig AdFreeSubscription => all.Items.Item<RechargableItemConfig>(it =>
        it.Config = new() { MaxAmount = MinutesOfAYear, MinutesPerUnit = 1, UnitsPerGain = -1, DefaultToMax = false });

    public InterstitialViewController InterstitialScreen => assets.Get<InterstitialViewController>(it =>
        it.ViewLoader = ViewLoader.Template(() => new InterstitialView(all.Items.RowVisuals), destroyAfterUse: true));

    public TestRewardedAdViewController TestAdScreen => assets.Get<TestRewardedAdViewController>(it => it.StackHandle = all.Startup.Screens);

    public DevDoor InterstitialDoor => assets.Get<DevDoor>(it => it.To("Interstitial", stack =>
    {
        InterstitialScreen.Init(RewardedInterstitialsController.AppOpen);
        return InterstitialScreen.Push(stack, Game.RunToken);
    }));

    public DevDoor TestAdDoor => assets.Get<DevDoor>(it => it.To("Test advertisement", _ => TestAdScreen.ViewAd("", "", Game.RunToken)));
}

/// The provider of advertisements, and the names under which it knows the game. The local one needs no key.
public sealed class AdsConfig
{
    public Func<IAdProvider> MakeProvider { get; set; } = () => new LocalAdProvider();
    public string SdkKey { get; set; } = "";
    public string RewardedAdUnitId { get; set; } = "0000000000000001";
    public string InterstitialAdUnitId { get; set; } = "0000000000000002";
}

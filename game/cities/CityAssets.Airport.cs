namespace Wendlow;

/// Where the player chooses her next city, if she may.
partial class CityAssets
{
    /// A new draw costs nothing, since every city stays on offer. The screen makes it, so the product holds nothing.
    public ProductBundleItemConfig RespinProduct => all.Items.Item<ProductBundleItemConfig>(it => it.Price = new(1, all.Items.FreeItemConfig));

    public ChooseDestinationViewController AirportScreen => assets.Get<ChooseDestinationViewController>(it =>
    {
        it.HomeViewController = all.Home.HomeScreen;
        it.ChooseDestinationOnboardingViewController = AirportOnboarding;
        it.RespinProduct = RespinProduct;
        it.UnlockNowProduct = all.WorldMap.CityProduct;
        it.DefaultBackground = Picture.Shipped("cityscape");
        it.SpinTickTriggerEffect = PlayAudioTriggerEffect.Click;
        it.OnSpinDoneTriggerEffect = new PlayAudioTriggerEffect("Ring");
        it.ViewLoader = ViewLoader.Template(() => new ChooseDestinationView(all.Items.RowVisuals), destroyAfterUse: true);
    });

    public OnboardingViewController AirportOnboarding => assets.Get<OnboardingViewController>(it => it.ViewLoader = ViewLoader.Template(
        () => new OnboardingView(Terms.Get("Airport/OnboardingTitle"), new Explanation(Picture.Shipped("airplane-departure"), Terms.Get("Airport/Onboarding"))),
        destroyAfterUse: true));

    public DevDoor AirportDoor => assets.Get<DevDoor>(it => it.To("Airport", _ => all.Home.HomeScreen.OpenAirport()));
}

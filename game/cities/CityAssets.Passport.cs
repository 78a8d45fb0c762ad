/*
 * Configures the passport, the city tab and the closing screens of the journey, with developer
 * doors to them. The passport and the city tab take their looks from `PassportLooks`, and the city
 * tab leads on to the roadmap that the locals' part of this class sets up. Doors give a screen its
 * data before pushing it.
 */
namespace Wendlow;

/// The passport, and the screens that look back on the journey.
partial class CityAssets
{
    public BundleItemConfig PassportReward => all.Items.Item<BundleItemConfig>(it => it.BundleLineItems = [new(40, all.Items.Dice)]);

    public PassportTabViewController PassportScreen => assets.Get<PassportTabViewController>(it =>
    {
        // The same reward goes to the controller here and to the view below, so what is shown and
        // what is handed over change together.
        it.CompletionReward = PassportReward;
        it.CreateBlurredSpriteAsset = Blur;
        it.CurrencyHUD = all.Home.CurrencyHUD;
        it.ViewLoader = ViewLoader.Template(() => new PassportTabView(PassportLooks(), PassportReward), destroyAfterUse: true);
    });

    public CurrencyItemConfig CityProgress => all.Items.Item<CurrencyItemConfig>();

    public CityTabController CityTab => assets.Get<CityTabController>(it =>
    {
        it.TitleTerm = "City";
        it.Icon = Picture.Shipped("cityscape");
        it.CityCompletedViewController = RoadmapScreen;
        it.CityProgressItemConfig = CityProgress;
        it.CreateBlurredSpriteAsset = Blur;
        it.ViewLoader = new PrefabContainerViewLoader(() => new CityTabView(PassportLooks()));
    });

    public DiplomasViewController DiplomasScreen => assets.Get<DiplomasViewController>();
    public EndOfJourneyViewController EndOfJourneyScreen => assets.Get<EndOfJourneyViewController>();

    /// <summary>
    /// Pushes no screen: it plays on the passport view already in the scene, and fails if there is
    /// none.
    /// </summary>
    public DevDoor StampDoor => assets.Get<DevDoor>(it => it.To("Passport stamp", _ => Scene.First<PassportHUDView>()!.TestCompletedItem()));

    public DevDoor CityTabDoor => assets.Get<DevDoor>(it => it.To("City tab", stack =>
    {
        // The tab holds `RoadmapScreen`, which needs its path before the tab can open it.
        InitRoadmap(isTraveling: false, chooseCity: false);
        CityTab.Init([.. WendlowUserDataManager.VisitedCities], Wallet.Economy);
        CityTab.Init(WendlowUserDataManager.CurrentJourney);
        return stack.Push(new LonePageViewController(CityTab));
    }));

    public DevDoor DiplomasDoor => assets.Get<DevDoor>(it => it.To("Diplomas", stack =>
    {
        DiplomasScreen.Init(Wallet.Economy, CurrentCity);
        return stack.Push(DiplomasScreen);
    }));

    public DevDoor EndOfJourneyDoor => assets.Get<DevDoor>(it => it.To("End of journey", stack =>
    {
        EndOfJourneyScreen.Init(Wallet.Economy);
        return stack.Push(EndOfJourneyScreen);
    }));

    /// <summary>
    /// A new object at each call, built on handles that the other screens use too.
    /// </summary>
    public PassportLooks PassportLooks() => new(IconVisuals, BackgroundVisuals, all.Items.RowVisuals);
}

/*
 * Configures the locals' page, the screens it opens, the introduction to a city and the roadmap,
 * and offers developers doors that open some of them directly. Properties hand each object its
 * collaborators through `assets.Get`. The doors fill a screen by `Init` before they push it, and
 * so count on a property giving the same object at each read. The roadmap doors share
 * `OpenRoadmap`, while `InitRoadmap` also serves the city tab's door.
 */
namespace Wendlow;

/// The page of the locals with what it opens, the welcome to a city, and the road of the journey.
partial class CityAssets
{
    public HelpCityTabViewController LocalsTab => assets.Get<HelpCityTabViewController>(it =>
    {
        it.TitleTerm = "City";
        it.EndStateScreen = EndStateScreen;
        it.Icon = Picture.Shipped("houses");
        it.ViewLoader = new PrefabContainerViewLoader(() => new HelpCityTabView());
        it.Home = all.Home.HomeScreen;
        it.PurchaseCityScreen = all.CityList.PurchaseCityScreen;
        it.PassEventContent = all.Passes.TravelPass;
        it.InfoViewController = PersonInfoScreen;
        it.CelebrationScreen = CelebrationScreen;
        it.NoCapLifebuoyOffer = all.Offers.ShieldsOffer;
        it.KeepHelpingScreen = all.TopUps.KeepHelpingScreen;
        it.HelpLocalTracker = all.Quests.HelpLocalsTracker;
        it.OnboardingItemViewLoader = OnboardingOverlay.ArrowLoader();
        it.SpinWheelUnlockedOnboarding = all.Progression.SpinWheelUnlockedOnboarding;
    });

    public PersonInfoViewController PersonInfoScreen => assets.Get<PersonInfoViewController>();
    public LocalsCelebrationViewController CelebrationScreen => assets.Get<LocalsCelebrationViewController>();
    public EndStateViewController EndStateScreen => assets.Get<EndStateViewController>();

    /// <summary>
    /// These two handles carry only the name of a context. When a city loads its passport pictures
    /// with a `blur`, it puts a landmark's square picture under `Icon` and the blurred one under
    /// `Background`, and views find them by these names.
    /// </summary>
    public ItemVisualsHandle IconVisuals => assets.Get<ItemVisualsHandle>(it => it.Name = VisualContexts.Icon);
    public ItemVisualsHandle BackgroundVisuals => assets.Get<ItemVisualsHandle>(it => it.Name = VisualContexts.Background);

    public LocalsIntroductionViewController LocalsIntroduction => assets.Get<LocalsIntroductionViewController>(it =>
    {
        it.CreateBlurredSpriteAsset = Blur;
        it.ViewLoader = ViewLoader.Template(
            () => new LocalsIntroductionView(IconVisuals, BackgroundVisuals, all.Home.BoardTab.PassportTarget), destroyAfterUse: true);
    });

    public CityIntroViewController CityIntroScreen => assets.Get<CityIntroViewController>();

    public CityCompletedViewController RoadmapScreen => assets.Get<CityCompletedViewController>(it =>
    {
        it.HomeViewController = all.Home.HomeScreen;
        it.ViewLoader = ViewLoader.Template(() => new CityCompletedView(all.Items.TravelTicket), destroyAfterUse: true);
    });

    public DevDoor RoadmapDoor => assets.Get<DevDoor>(it => it.To("Roadmap", stack => OpenRoadmap(stack, isTraveling: false, chooseCity: false)));
    public DevDoor TravelingDoor => assets.Get<DevDoor>(it => it.To("Roadmap: travel", stack => OpenRoadmap(stack, isTraveling: true, chooseCity: false)));
    public DevDoor ChooseCityDoor => assets.Get<DevDoor>(it => it.To("Roadmap: choose", stack => OpenRoadmap(stack, isTraveling: false, chooseCity: true)));

    /// <summary>
    /// The push is kept as a task and awaited last, because it ends with the screen, and it is this
    /// door that closes the screen.
    /// </summary>
    public DevDoor CityIntroDoor => assets.Get<DevDoor>(it => it.To("City intro", async stack =>
    {
        var shown = stack.Push(CityIntroScreen);
        // The view may appear some time after the push. The test of `IsCompleted` ends the wait if
        // the screen has gone before its view was shown.
        await Game.Until(() => shown.IsCompleted || Scene.First<CityIntroView>() is { Shown: true }, Game.RunToken);
        await CityIntroScreen.ViewLoader.GetView<CityIntroView>()!.ShowCityIntro(Game.RunToken, CurrentCity);
        CityIntroScreen.Close();
        await shown;
    }));

    public DevDoor CelebrationDoor => assets.Get<DevDoor>(it => it.To("Everybody is happy", stack =>
    {
        // The next locked city is looked up at each opening, so the door follows the player's
        // progress.
        CelebrationScreen.Init(CurrentCity, WendlowUserDataManager.GetNextLockedCity(), fliesOn: false);
        return stack.Push(CelebrationScreen);
    }));

    public DevDoor EndStateDoor => assets.Get<DevDoor>(it => it.To("End of the content", stack => stack.Push(EndStateScreen)));

    /// <summary>
    /// Read anew at each use, so a door shows the city the player is in when it is opened.
    /// </summary>
    static CityConfig CurrentCity => WendlowUserDataManager.GetCurrentCityConfig();

    Task OpenRoadmap(FlowStack stack, bool isTraveling, bool chooseCity)
    {
        // Both flags are passed at every opening, since the three doors use one screen and must
        // not depend on what an earlier door chose.
        InitRoadmap(isTraveling, chooseCity);
        return stack.Push(RoadmapScreen);
    }

    /// On a copy of the path, so that looking moves nobody's journey.
    void InitRoadmap(bool isTraveling, bool chooseCity)
    {
        // Rebuilt from the first unpacked step and the path written as text. There must be at
        // least one step, or the index fails.
        var path = new ProgressionPath(WendlowManager.Progression.UnpackedSteps()[0], WendlowManager.Progression.PathAsString());
        RoadmapScreen.Init(path, Wallet.Economy, WendlowManager.Cities);
        RoadmapScreen.Init(isTraveling, chooseCity);
    }
}

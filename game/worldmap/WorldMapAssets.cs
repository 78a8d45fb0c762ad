namespace Wendlow;

partial class Assets
{
    public WorldMapAssets WorldMap => field ??= new(_catalogue, this);
}

/// The map of the world, and what is shown when a city is left or completed.
public sealed class WorldMapAssets(Catalogue assets, Assets all)
{
    public WorldMapViewController WorldMapScreen => assets.Get<WorldMapViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() =>
            new WorldMapView { BoardViewController = all.Home.Board, WorldMapCamera = { VolumeProfile = all.Device.Quality.VolumeProfile } });
        it.UIViewLoader = ViewLoader.Template(() => new WorldmapViewUI(all.Items.RowVisuals));
        it.LoadingViewLoader = all.Home.HomeScreen.LoadingViewLoader;
        it.Look = () => all.Content.World;
        it.Home = all.Home.HomeScreen;
        it.Splash = all.Startup.Splash;
        it.CityPurchaseProduct = CityProduct;
    });

    /// The price of any city, where cities are bought. It holds nothing: the screen opens the one that was chosen.
    public ScaledProductBundleItemConfig CityProduct => all.Items.Item<ScaledProductBundleItemConfig>(it => it.Price = new(5000, all.Items.Cash));

    public WorldMapTravelConfirmViewController TravelConfirmScreen => assets.Get<WorldMapTravelConfirmViewController>(it =>
    {
        it.Home = all.Home.HomeScreen;
        it.BoardTab = all.Home.BoardTab;
    });

    public CityCompletedVFXViewController CityCompletedScreen => assets.Get<CityCompletedVFXViewController>();

    public DevDoor CityCompletedDoor => assets.Get<DevDoor>(it => it.To("City celebration", stack =>
    {
        CityCompletedScreen.Init(WendlowUserDataManager.GetCurrentCityConfig());
        return stack.Push(CityCompletedScreen);
    }));

    public DevDoor JourneyStartsDoor => assets.Get<DevDoor>(it => it.To("Journey firework", _ => new FireworkOnboardingStep().Run(default)));

    public DevDoor TravelConfirmDoor => assets.Get<DevDoor>(it => it.To("Travel confirmation", async stack =>
    {
        var city = WendlowUserDataManager.GetProgressionCityConfig();
        var card = Scene.Current.Add(new WorldMapUILocationItemView(all.Items.RowVisuals));
        card.Init(city, unlockXP: 0, canChooseCity: false, chooseCityEnabled: false, WendlowManager.TempImageCache);
        card.ContentRectTransform.Touchable = false;
        TravelConfirmScreen.Init(card.ContentRectTransform, city);
        var travel = await stack.Push(TravelConfirmScreen);
        card.Destroy();
        if (travel)
            all.Home.HomeScreen.QueueTravelToCity(city);
    }));
}

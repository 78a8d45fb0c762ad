namespace Wendlow;

/// The place of the locals, and what leads on from there.
public sealed class CityAssets(Catalogue assets, Assets all)
{
    public HelpCityTabViewController LocalsTab => assets.Get<HelpCityTabViewController>(it =>
    {
        it.TitleTerm = "City";
        it.Icon = Picture.Shipped("houses");
        it.ViewLoader = new PrefabContainerViewLoader(() => new HelpCityTabView());
        it.Home = all.Home.HomeScreen;
        it.KeepHelpingScreen = KeepHelpingScreen;
    });

    public ConfirmViewController KeepHelpingScreen => assets.Get<ConfirmViewController>();

    public WorldMapViewController WorldMapScreen => assets.Get<WorldMapViewController>(it =>
    {
        it.Assets = all;
        it.LoadingViewLoader = all.Home.HomeScreen.LoadingViewLoader;
    });
}

namespace Wendlow;

/// The place of the locals, and what leads on from there.
public sealed class CityAssets(Catalogue assets, Assets all)
{
    public HelpCityTabViewController LocalsTab => assets.Get<HelpCityTabViewController>(it =>
    {
        (it.TitleTerm, it.Icon) = ("City", Picture.Shipped("houses"));
        it.ViewLoader = new PrefabContainerViewLoader(() => new HelpCityTabView());
        (it.Home, it.KeepHelpingScreen) = (all.Home.HomeScreen, KeepHelpingScreen);
    });

    public ConfirmViewController KeepHelpingScreen => assets.Get<ConfirmViewController>();

    public WorldMapViewController WorldMapScreen => assets.Get<WorldMapViewController>(it => (it.Assets, it.LoadingViewLoader) = (all, all.Home.HomeScreen.LoadingViewLoader));
}

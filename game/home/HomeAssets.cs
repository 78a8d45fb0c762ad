namespace Wendlow;

/// The home screen with its places.
public sealed class HomeAssets(Catalogue assets, Assets all)
{
    public HomeViewController HomeScreen => assets.Get<HomeViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new HomeView());
        it.TabControllers = [all.Collectibles.CollectiblesTab, all.Cities.LocalsTab, BoardTab];
        it.DefaultTab = BoardTab;
        it.Loot = all.Collectibles.Loot;
        it.QuitDialog = QuitDialog;
        it.SettingsScreen = Settings;
        (it.HUDHost, it.CurrencyHUD, it.PlayerHUD, it.LevelUpScreen) = (HUDHost, CurrencyHUD, PlayerHUD, all.Progression.LevelUpScreen);
        (it.Board, it.Items, it.WorldMapScreen) = (Board, all.Items, all.Cities.WorldMapScreen);
        (it.LocalsTab, it.KeepPlayingScreen) = (all.Cities.LocalsTab, KeepPlayingScreen);
    });

    /// What stays over the screens.
    public HUDController HUDHost => assets.Get<HUDController>(it => it.FragmentViewControllers = [CurrencyHUD, PlayerHUD, Board]);

    public CurrencyHUDController CurrencyHUD => assets.Get<CurrencyHUDController>(it =>
    {
        it.CurrencyConfigs = [all.Items.Cash, all.Items.Dice, all.Items.ShieldItemConfig];
        it.VisualsHandle = all.Items.HudVisuals;
        it.ViewLoader = ViewLoader.Template(() => new CurrencyHUDView { Left = 196 }, destroyAfterUse: true);
    });

    public PlayerHUDController PlayerHUD => assets.Get<PlayerHUDController>(it =>
    {
        it.Assets = all;
        it.ViewLoader = ViewLoader.Template(() => new PlayerHUDView(all.Items.CollectVisuals), destroyAfterUse: true);
    });

    public HomeViewTabViewController BoardTab => assets.Get<HomeViewTabViewController>(it =>
    {
        (it.TitleTerm, it.Icon, it.Home) = ("Board", Icons.Dice, HomeScreen);
        it.ViewLoader = new PrefabContainerViewLoader(() => new HomeTabView());
    });

    public BoardViewController Board => assets.Get<BoardViewController>(it => (it.Assets, it.Home, it.Questions) = (all, HomeScreen, all.Questions.BoardQuestions));

    public OutOfCurrencyViewController KeepPlayingScreen => assets.Get<OutOfCurrencyViewController>(it => it.MonitoredCurrencyConfig = all.Items.Dice);

    public SettingsViewController Settings => assets.Get<SettingsViewController>(it => it.RestartDialog = RestartDialog);

    /// A dialog of its own each, since one may be asked for while the other is open.
    public ConfirmViewController QuitDialog => assets.Get<ConfirmViewController>();
    public ConfirmViewController RestartDialog => assets.Get<ConfirmViewController>();
}

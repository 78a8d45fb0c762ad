namespace Wendlow;

partial class Assets
{
    public HomeAssets Home => field ??= new(_catalogue, this);
}

/// The home screen with its places.
public sealed class HomeAssets(Catalogue assets, Assets all)
{
    public HomeViewController HomeScreen => assets.Get<HomeViewController>(it =>
    {
        it.Assets = all;
        it.ViewLoader = ViewLoader.Template(() => new HomeView(all.Items) { RollButtonView = { EventFeatureController = it.EventFeatureController } });
        it.TabControllers = [all.Collectibles.CollectiblesTab, all.Cities.LocalsTab, BoardTab, all.Teams.TeamsTab, all.ShopPages.ShopTab];
        it.DefaultTab = BoardTab;
        it.QuitDialog = QuitDialog;
        it.HUDHost = HUDHost;
        it.CurrencyHUD = CurrencyHUD;
        it.PlayerHUD = PlayerHUD;
        it.QuestProgressionHUD = all.Quests.QuestStrip;
        it.LevelUpScreen = all.Progression.LevelUpScreen;
        it.Board = Board;
        it.StarDestinationFragment = all.Destinations.DestinationBar;
        it.DestinationEventContent = all.Destinations.StarDestinationEventContent;
        it.EventFeatureController = all.Events.EventFeatureController;
        it.OfferFeatureController = all.Offers.OfferFeatureController;
        it.CityConfigBuilder = all.Cities.CityConfigBuilder;
        it.WorldMapScreen = all.WorldMap.WorldMapScreen;
        it.LocalsTab = all.Cities.LocalsTab;
        it.CharacterSelection = all.Menu.CharacterSelection;
        it.CollectiblesTab = all.Collectibles.CollectiblesTab;
        it.HomeViewTabViewController = BoardTab;
        it.TeamsTab = all.Teams.TeamsTab;
        it.TeamChat = all.Teams.TeamChat;
        it.ShopScreen = all.Shop.MainShop;
        it.ShopTab = all.ShopPages.ShopTab;
        it.AutoPopups = AutoPopups;
    });

    public AutoPopupSettings AutoPopups => assets.Get<AutoPopupSettings>(it =>
    {
        it.Home = HomeScreen;
        it.EventFeatureController = all.Events.EventFeatureController;
        it.OfferFeatureController = all.Offers.OfferFeatureController;
        it.AutoPopupOffers = [all.Offers.CityOffer];
        it.ReportQuestionScreen = all.Questions.ReportScreen;
        it.BoardReportScreen = all.Raids.BoardReportScreen;
        it.StarDestinationCollectScreen = all.Destinations.DestinationResultScreen;
        it.PiggyBankFeature = all.PiggyBank.PiggyBankOffer;
        it.PiggyBankInfoScreen = all.PiggyBank.PiggyBankInfoScreen;
        it.PiggyBankScreen = all.PiggyBank.PiggyBankScreen;
        it.RateScreen = all.Outreach.RateScreen;
        it.FeedbackScreen = all.Outreach.FeedbackScreen;
        it.StreakFreezeScreen = all.Streak.FreezeScreen;
        it.StreakFreeze = all.Items.StreakFreeze;
    });

    /// What stays over the screens.
    public HUDController HUDHost => assets.Get<HUDController>(it =>
    {
        it.FragmentViewControllers = [CurrencyHUD, PlayerHUD, all.Quests.QuestStrip, Board, all.Destinations.DestinationBar];
        it.FlowStackHandle = all.Startup.Screens;
    });

    public CurrencyHUDController CurrencyHUD => assets.Get<CurrencyHUDController>(it =>
    {
        it.CurrencyConfigs = [all.Items.Cash, all.Items.Dice, all.Items.ShieldItemConfig];
        it.VisualsHandle = all.Items.HudVisuals;
        it.OpenTab = page => HomeScreen.OpenPageForMore(page);
        it.ViewLoader = ViewLoader.Template(() => new CurrencyHUDView(it.VisualsHandle) { Left = 196 }, destroyAfterUse: true);
    });

    public PlayerHUDController PlayerHUD => assets.Get<PlayerHUDController>(it =>
    {
        it.CurrencyHUD = CurrencyHUD;
        it.MainCurrencyItemConfig = all.Items.Cash;
        it.NoAdsOffer = all.Offers.NoAdsOffer;
        it.MainMenuScreen = all.Menu.MainMenu;
        it.LevelsScreen = all.Progression.LevelsScreen;
        it.OfferFeatureController = all.Offers.OfferFeatureController;
        it.ViewLoader = ViewLoader.Template(() => new PlayerHUDView(all.Items, all.Ads.AdFreeSubscription), destroyAfterUse: true);
    });

    public HomeViewTabViewController BoardTab => assets.Get<HomeViewTabViewController>(it =>
    {
        it.TitleTerm = "Board";
        it.Icon = Icons.Dice;
        it.Home = HomeScreen;
        it.EventFeatureController = all.Events.EventFeatureController;
        it.OfferFeatureController = all.Offers.OfferFeatureController;
        it.QuestsScreen = all.Quests.QuestsScreen;
        it.BannerOffers = all.Carousels.BannerOffers;
        it.LeftHUDHandle = all.Hud.LeftHUDHandle;
        it.RightHUDHandle = all.Hud.RightHUDHandle;
        it.PassportItemConfig = all.Cities.PassportReward;
        it.PassportTabViewController = all.Cities.PassportScreen;
        it.CityCompletedVFXViewController = all.WorldMap.CityCompletedScreen;
        it.SpinViewController = all.Wheels.SpinWheelScreen;
        it.InviteFriendsScreen = all.Outreach.InviteFriendsScreen;
        it.LeaderboardScreen = all.Ranking.LeaderboardScreen;
        it.MinInviteProgression = 300;
        it.MinLeaderboardProgression = 100;
        it.ViewLoader = new PrefabContainerViewLoader(() =>
            new HomeTabView(it.LeftHUDHandle, it.RightHUDHandle) { PassportHUDView = new(all.Cities.PassportLooks()) });
    });

    public BoardViewController Board => all.Board.Controller;

    /// A dialog of its own, since it may be asked for while another is open.
    public ConfirmViewController QuitDialog => assets.Get<ConfirmViewController>();
}

/*
 * Builds the controllers of the profile and wires them to each other and to other asset groups.
 * The properties ask the catalogue for an object, mostly with a callback that fills it, and
 * reading a neighbour in that callback brings in the next screen. So ProfileScreen leads to
 * EditProfileScreen, that one to the pickers, and AvatarPicker to AvatarOfferScreen with its own
 * cells. PlayerTab stands apart from this chain and is opened here by PlayerTabDoor.
 */
namespace Wendlow;

partial class Assets
{
    public ProfileAssets Profile => field ??= new(_catalogue, this);
}

/// A player's profile, and the screens in which she changes her own.
public sealed class ProfileAssets(Catalogue assets, Assets all)
{
    public ProfilePopupViewController ProfileScreen => assets.Get<ProfilePopupViewController>(it =>
    {
        it.DataContainer = ProfileStats;
        it.TeamMembersPopupViewController = all.Teams.TeamMembersPopup;
        it.SouvenirInfoViewController = all.Collectibles.SouvenirScreen;
        it.EditProfilePopupViewController = EditProfileScreen;
    });

    /// <summary>
    /// Each entry joins a category, an icon and the object behind the figure. Entries of one
    /// category stand together: four general, two of collectables, three of the league and three of
    /// special destinations. Three of the objects are given the home screen, so filling this list
    /// also asks for that screen.
    /// </summary>
    public ProfileStatsDataContainer ProfileStats => assets.Get<ProfileStatsDataContainer>(it => it.Data =
    [
        new(ProfileStatsCategory.General, Picture.Shipped("world-map"), new CitiesVisitedStats()),
        new(ProfileStatsCategory.General, Icons.Team, new LocalsHelpedStats(all.Home.HomeScreen)),
        new(ProfileStatsCategory.General, Picture.Shipped("light-bulb"), new QuestionsCorrectStats()),
        new(ProfileStatsCategory.General, Icons.Streak, new LongestStreakStats()),
        new(ProfileStatsCategory.Collectables, Icons.CityCards, new TotalCardCollectedStats(all.Home.HomeScreen)),
        new(ProfileStatsCategory.Collectables, Icons.Souvenir, new TotalSouvenirsStats(all.Home.HomeScreen)),
        new(ProfileStatsCategory.TrailmoorLeague, Picture.Shipped("trophy"), new TrailmoorLeagueStats()),
        new(ProfileStatsCategory.TrailmoorLeague, Picture.Shipped("sports-medal"), new TrailmoorLeagueBestScoreStats()),
        new(ProfileStatsCategory.TrailmoorLeague, Picture.Shipped("calendar"), new TrailmoorLeagueSeasonsStats()),
        new(ProfileStatsCategory.SpecialDestination, Icons.EventScore, new SDHighestScoreStats()),
        new(ProfileStatsCategory.SpecialDestination, Picture.Shipped("mountain"), new SDTotalKOTHStats()),
        new(ProfileStatsCategory.SpecialDestination, Picture.Shipped("rocket"), new SDTotalJumpsStats()),
    ]);

    public EditProfilePopupViewController EditProfileScreen => assets.Get<EditProfilePopupViewController>(it =>
    {
        it.ConfirmViewController = ChangeCountryDialog;
        it.SelectCountryViewController = CountryPicker;
        it.SelectAvatarViewController = AvatarPicker;
        it.SelectSouvenirViewController = SouvenirPicker;
        it.BoardViewController = all.Board.Controller;
    });

    public ConfirmViewController ChangeCountryDialog => assets.Get<ConfirmViewController>();

    public SelectCountryViewController CountryPicker => assets.Get<SelectCountryViewController>();

    public SelectAvatarViewController AvatarPicker => assets.Get<SelectAvatarViewController>(it =>
    {
        it.AvatarOfferViewController = AvatarOfferScreen;
        it.OfferOfTheDay = all.Wall.OfferOf;
    });

    /// Sells one face. It leaves after the purchase, since the picker below shows what was bought.
    public OfferShopViewController AvatarOfferScreen => assets.Get<OfferShopViewController>(it =>
    {
        // The lambda makes the view, so AvatarOfferCells is read only when a view is made, not
        // while this controller is being set up.
        it.ViewLoader = ViewLoader.Template(() => new AvatarOfferView(AvatarOfferCells));
        it.PurchaseFailedViewController = all.Shop.PurchaseFailedScreen;
        it.CannotAffordViewController = all.Shop.CannotAffordScreen;
        it.CloseAndHideAfterPurchase = true;
        it.PaymentExtraData = "Avatar";
    });

    public ItemVisualsHandle AvatarOfferCells => assets.Place("AvatarOffer", it =>
    {
        // One look, which points back to the handle being filled, is registered under the type
        // name of each avatar product. Its lambda makes a new AvatarShopItem at each call, so
        // cells do not share a node.
        var look = new ItemVisualConfig { VisualsHandle = it, ItemViewPrefab = () => new AvatarShopItem(all.Items.RowVisuals, all.Cosmetics.Avatars) };
        foreach (var product in all.Cosmetics.Avatars.GetProductItems())
            it.AddVisualConfig(product.TypeName, look);
    });

    public SelectSouvenirViewController SouvenirPicker => assets.Get<SelectSouvenirViewController>(it =>
    {
        it.Cities = all.Cities.CityConfigBuilder;
        it.SouvenirInfoViewController = all.Collectibles.SouvenirScreen;
        it.ExperienceLevelUpViewController = all.Progression.LevelUpScreen;
        it.SpecialSouvenirs = all.Collectibles.SpecialSouvenirList;
    });

    public PlayerTabController PlayerTab => assets.Get<PlayerTabController>(it =>
    {
        // Created outside the loader's lambda and captured by it, so the views that this loader
        // makes share one list of balances.
        var balances = new ItemConfigList { ItemConfigs = [all.Items.Cash, all.Items.Dice, all.Items.ShieldItemConfig, all.Items.StreakFreeze] };
        it.TitleTerm = "Profile/Title";
        it.Icon = Picture.Shipped("trophy");
        it.ViewLoader = new PrefabContainerViewLoader(() => new PlayerTabView(all.Items.RowVisuals, all.Items.Experience, balances));
    });

    public DevDoor PlayerTabDoor => assets.Get<DevDoor>(it => it.To("Player tab", stack =>
    {
        // Init comes before the push, so that the tab has its economy by the time the page opens.
        PlayerTab.Init(Wallet.Economy);
        return stack.Push(new LonePageViewController(PlayerTab));
    }));
}

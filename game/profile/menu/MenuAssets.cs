/*
 * Puts together the main menu and the screens that belong to it. `Assets.Menu` makes the group at
 * its first use, and its properties get their objects from the catalogue, with a lambda that fills
 * in what they need from the other groups. An entry of the menu holds either a screen or a small
 * action that `Wrap` has packed, so the controller finds both in the same place. The doors are
 * shortcuts that push a screen or restart the game.
 */
namespace Wendlow;

partial class Assets
{
    public MenuAssets Menu => field ??= new(_catalogue, this);
}

/// The main menu with settings and news, and the choice of a face on the first arrival.
public sealed class MenuAssets(Catalogue assets, Assets all)
{
    public MainMenuViewController MainMenu => assets.Get<MainMenuViewController>(it =>
    {
        it.HomeViewController = all.Home.HomeScreen;
        it.HomeViewTabViewController = all.Home.BoardTab;
        it.ProfileViewController = all.Profile.ProfileScreen;
        it.SelectSessionViewController = all.Accounts.SelectSessionScreen;
        // This and the next line feed `IsDailyRewardActive`, which the entry for the daily gifts
        // asks at each listing. If either were missing, listing the menu would end in a null
        // reference.
        it.OffersController = all.Offers.OfferFeatureController;
        it.DailyShortReward = all.Offers.DailyGiftsOffer;
        // `ListEntries` filters this list but does not sort it, so the order here is the order of
        // the menu. Each `IsOffered` is a lambda and is asked again at each listing: the
        // newsletter drops out once it is claimed, and Discord is left out while its address is
        // empty.
        it.ItemsData =
        [
            new(Picture.Shipped("identification-card"), "Menu/Profile", all.Profile.ProfileScreen),
            new(Picture.Shipped("world-map"), "Menu/WorldMap", all.WorldMap.WorldMapScreen),
            new(Icons.CityCards, "Menu/Album", all.Collectibles.CollectiblesTab),
            new(Picture.Shipped("shopping-bags"), "Menu/Shop", all.Shop.MainShop),
            new(Icons.Gift, "Menu/DailyGifts", all.Offers.DailyGiftsOffer.ViewController) { IsOffered = () => it.IsDailyRewardActive },
            new(Picture.Shipped("newspaper"), "Menu/News", NewsScreen),
            new(Picture.Shipped("envelope"), "Menu/Newsletter", all.Accounts.NewsletterScreen)
            {
                IsOffered = () => !WendlowManager.NewsletterManager.IsClaimed,
            },
            new(Picture.Shipped("admission-tickets"), "Menu/RedeemCode", all.Codes.RedeemCodeScreen),
            new(Picture.Shipped("triangular-flag"), "Menu/ReportQuestion", all.Questions.RecentQuestionsScreen),
            new(Picture.Shipped("people-hugging"), "Menu/Community", Wrap(new MainMenuActionCommunity())),
            new(Picture.Shipped("speech-balloon"), "Menu/Discord", Wrap(new MainMenuActionDiscord())) { IsOffered = () => Addresses.Discord != "" },
            new(Picture.Shipped("gear"), "Settings", SettingsScreen),
            new(Picture.Shipped("clapping-hands"), "Menu/Credits", Wrap(new MainMenuActionURL { URL = "/about/credits" })),
            new(Picture.Shipped("broom"), "Menu/ClearCache", Wrap(new MainMenuActionClearLocationCache()))
            {
                // Keeps the entry out of the menu unless the developer menu is available.
                IsOffered = () => all.Developer.DevMenu.IsAvailable,
            },
        ];
    });

    /// <summary>
    /// The screen gets the handle and not the stack in it, which can be null, as `RestartDoor`
    /// allows for.
    /// </summary>
    public UserSettingsViewController SettingsScreen => assets.Get<UserSettingsViewController>(it => it.FlowStackHandle = all.Startup.Screens);

    public NewsViewController NewsScreen => assets.Get<NewsViewController>(it =>
    {
        it.NewsPopupViewController = NewsPopup;
        // Set here because the view's constructor needs the row visuals, which come from the item
        // assets.
        it.ViewLoader = ViewLoader.Template(() => new NewsView(all.Items.RowVisuals));
    });

    public NewsPopupViewController NewsPopup =>
        assets.Get<NewsPopupViewController>(it => it.ViewLoader = ViewLoader.Template(() => new NewsPopupView(all.Items.RowVisuals)));

    public ProfileCharacterSelectionPopupViewController CharacterSelection => assets.Get<ProfileCharacterSelectionPopupViewController>();

    public DevDoor CharacterSelectionDoor => assets.Get<DevDoor>(it => it.To("First character", stack => stack.Push(CharacterSelection)));

    public DevDoor RestartDoor => assets.Get<DevDoor>(it => it.To("Start the game anew", _ =>
    {
        // Without a running stack this does nothing. The door opens no screen, so it ignores the
        // stack it is given and returns a finished task.
        all.Startup.Screens.FlowStack?.CloseStack(restart: true);
        return Task.CompletedTask;
    }));

    static MainMenuActionScriptableObject Wrap(IMainMenuAction action) => new(action);
}

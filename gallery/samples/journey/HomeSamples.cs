/*
 * Builds gallery scenes of the home screen, its board page and the player corners. Home and
 * Corners each begin a journey in the first city with new assets, adjust the wallet and then
 * initialise the view from it. What differs between the home scenes is passed to Home as an
 * action, which runs when the view is shown.
 */
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// What lies over the board.
static class HomeSamples
{
    public static Node2D Newcomer() => Home(dice: 60, _ => { });

    public static Node2D Seasoned() => Home(dice: 23, view =>
    {
        view.RollDiceButton.Note = Terms.Get("Home/AutoRollHint");
        view.MultiplierUnlockableView.TempShow();
        view.MultiplierItemView.SetMultiplier(3, 3, animate: false);
        view.PassButton.Active = true;
        view.GetNotification(1).SetNotification(3);
        view.SetLocalsProgress(11, 15);
        view.CanHelpLocalsStateSwitcher.SetState(true);
        view.HelpLocalsExtraNotification.Active = true;
    });

    public static Node2D RollingByItself() => Home(dice: 7, view =>
    {
        view.StartAutoRoll();
        view.GetNotification(1).SetNotification(HomeView.TicketSign, true);
        // Locals stand at 15 of 15 here, the full case, against 11 of 15 in the seasoned scene.
        view.SetLocalsProgress(15, 15);
        view.SpawnAnimatedObject(10, isMax: true);
    });

    /// <summary>
    /// Needs no journey or wallet: the page is created alone and its parts are switched on by hand.
    /// </summary>
    public static Node2D BoardPageWithTicket()
    {
        var page = new HomeTabView();
        page.HasTicketStateChanger.SetState(HasTicketState.Default);
        foreach (var button in new[] { page.QuestsButton, page.InviteFriendsButton, page.LeaderboardButton })
            button.Active = true;
        page.NotificationItem.SetNotification(2);
        return page;
    }

    public static Node2D PlayerCorners() => Corners(offersNoAds: true);

    public static Node2D PlayerCornersWithoutFilms() => Corners(offersNoAds: false);

    static PlayerHUDView Corners(bool offersNoAds)
    {
        var assets = new Assets();
        Journey.Begin(GameContent.Shipped.Cities[0], assets: assets);
        var hud = new PlayerHUDView(assets.Items, assets.Ads.AdFreeSubscription);
        // Granted in both corner scenes and before Init reads the wallet; offersNoAds changes only
        // the later ShowNoAds call.
        Wallet.Economy.AddItem(assets.Ads.AdFreeSubscription.Create(3000));
        hud.Init(Wallet.Economy);
        hud.ShowInfoButton(true);
        hud.ShowNoAds(offersNoAds);
        hud.MenuNotification.SetNotification(3);
        hud.Show(default).Forget();
        return hud;
    }

    static Node2D Home(int dice, Action<HomeView> dress)
    {
        var assets = new Assets();
        Journey.Begin(GameContent.Shipped.Cities[0], assets: assets);
        // The whole starting amount is taken out first, so the player ends with exactly the dice
        // asked for: whatever the journey gave, 7 means 7.
        Wallet.Economy.RemoveItem(assets.Items.Dice.Create(Wallet.Economy.AmountOf(assets.Items.Dice)));
        Wallet.Economy.AddItem(assets.Items.Dice.Create(dice));
        var view = new HomeView(assets.Items);
        view.Init(assets.Home.HomeScreen.TabControllers, defaultTab: 2);
        view.Init(Wallet.Economy);
        view.ShowReadyToRoll();
        // The scene's changes wait until the view is shown, and so are applied on top of the ready
        // state set above.
        view.Add(new OnShown(() => dress(view)));
        return view;
    }
}

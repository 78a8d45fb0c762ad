using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// The main menu, what lies behind it, and the screens that ask the player for something.
static class MainMenuSamples
{
    public static Node2D MainMenu()
    {
        var assets = Begin();
        var view = new MainMenuView { AppleLoginButton = { Active = false } };
        WendlowUserDataManager.Data = new() { Username = "Wilhelmina Wanderlust" };
        view.Init();
        view.DiscordText.Text = Terms.Get("Settings/SignInWithDiscord");
        view.FacebookText.Text = Terms.Get("Settings/SignOutOfFacebook");
        view.ItemPool.SetForEach(assets.Menu.MainMenu.ItemsData, (entry, row) =>
        {
            row.Init(entry);
            row.SetNotification("12", entry.Action is NewsViewController);
        });
        return view;
    }

    public static Node2D UserSettings() => Settings(deleting: false);

    public static Node2D UserSettingsDeleting() => Settings(deleting: true);

    public static Node2D FirstCharacter()
    {
        var faces = Begin().Cosmetics.ProfileCosmeticConfig.ProfileIconsCosmetics;
        var view = new ProfileCharacterSelectionPopupView();
        view.AvatarItemViewPool.SetForEach(Enumerable.Range(0, 4), (index, cell) =>
        {
            cell.Init(faces.GetCosmetic(index)!);
            cell.SetSelected(index == 1);
        });
        return view;
    }

    public static Node2D OwnName()
    {
        Begin();
        WendlowUserDataManager.Data = new() { Username = "Wilhelmina Wanderlust" };
        return new Card { Anchor = Anchor.Center, Width = Sizes.Popup, Children = [new LocalUsernameText()] };
    }

    public static Node2D NewsList()
    {
        var view = new NewsView(Begin().Items.RowVisuals);
        view.NewsItemViewPool.SetForEach(Enumerable.Range(1, 6), (id, entry) => entry.Init(News(id)));
        return view;
    }

    public static Node2D NewsNone() => new NewsView(Begin().Items.RowVisuals) { NoNewsText = { Active = true }, ClaimAllButton = { Enabled = false } };

    public static Node2D NewsOpened()
    {
        var view = new NewsPopupView(Begin().Items.RowVisuals);
        view.Init(News(1));
        return view;
    }

    public static Node2D InviteFriends()
    {
        var assets = Begin();
        var screen = assets.Outreach.InviteFriendsScreen;
        var view = new InviteFriendsView(assets.Items);
        screen.Init(Wallet.Economy, assets.Quests.QuestsInjector.QuestSystem);
        screen.InvitedFriendsQuestTracker.SetQuests(2);
        screen.InitView(view);
        return view;
    }

    public static Node2D Share()
    {
        var view = new ShareView();
        view.Init(Terms.Get("invite_friends_title"), $"{Terms.Get("invite_friends_body")} http://127.0.0.1:42679/i/0123456789abcdef01234567");
        return view;
    }

    public static Node2D Rating() => new RatePopupView();

    public static Node2D RatingSorry()
    {
        var view = new RatePopupView();
        view.StateChanger.SetState(RatePopupView.RatePopupViewState.SORRY);
        return view;
    }

    public static Node2D Feedback() => new FeedbackView();

    static NewsItemData News(int id) => new()
    {
        Id = id,
        PublishedAt = 1_700_000_000,
        Title = "The ferry to Istanbul",
        Text = "One city, two continents, and tea in little glasses on the way between them. The boats leave every hour, and the gulls travel for free.",
        Rewards = id % 2 == 1 ? [new() { ItemTypeName = "Dice", Amount = 10 }] : null,
    };

    static UserSettingsView Settings(bool deleting)
    {
        var view = new UserSettingsView { MusicToggle = { On = true }, MusicSlider = { Value = 0.7f } };
        (string Name, string Flag)[] languages = [("English", "gb"), ("Deutsch", "de"), ("Svenska", "se"), ("Português", "pt")];
        view.LanguageItemViewPool.SetForEach(languages, (language, button) =>
            button.Init(language.Name, FlagIconUtils.GetFlagSpriteForCountry(language.Flag), language.Flag == "gb"));
        view.IdParamsManager.SetParameter("Param", "0123456789abcdef01234567");
        view.DeleteAccountStateChanger.SetState(deleting);
        return view;
    }

    static Assets Begin()
    {
        var assets = new Assets();
        Journey.Begin(GameContent.Shipped.Cities[0], assets: assets);
        return assets;
    }
}

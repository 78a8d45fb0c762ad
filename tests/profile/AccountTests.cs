using Wendlow;

namespace Tests.Profile;

/// Signing in with an account of another service, and the newsletter, by the screens of the menu.
public sealed class AccountTests : MenuGame
{
    readonly List<string> _log = [];

    public AccountTests() => Loop.Logged += line => _log.Add(line.ToString());

    static WendlowUserData Document => WendlowUserDataManager.Data;

    [Fact]
    public void Taking_the_found_journey_and_going_back_loses_nothing_of_either()
    {
        var anna = LeaveJourneyWithDiscord();
        var bea = WendlowUserDataManager.PlayerID;
        SignIn("Facebook");
        Player.WaitFor("Sign out of Facebook");
        SetBalance(Items.Cash, 777);
        SignIn("Discord");
        Player.WaitFor(12345.GetPrettyNumber());
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Take();

        Assert.Equal((anna, 12345, "only hers"), (WendlowUserDataManager.PlayerID, Owned("Cash"), Document.FacebookName));
        string[] secrets = [Document.DiscordId!, Document.DiscordAccessToken!, Document.DiscordRefreshToken!];

        OpenMenu();
        SignIn("Facebook");
        Take();
        Assert.Equal((bea, 777, null), (WendlowUserDataManager.PlayerID, Owned("Cash"), Document.DiscordId));
        Assert.DoesNotContain(_log, line => secrets.Append(Document.FacebookId!).Any(line.Contains));
    }

    [Fact]
    public void Keeping_this_journey_moves_the_account_to_it_until_she_signs_out()
    {
        LeaveJourneyWithDiscord();
        SignIn("Discord");
        Choose("Keep this one");
        Choose("Leave it for good");
        Player.WaitFor("Sign out of Discord");
        Assert.Null(Answer(() => WendlowUserDataManager.FindDiscordUser(Document.DiscordId!)));

        Choose("Sign out of Discord");
        Player.WaitFor("Sign in with Discord");
        Assert.Equal((null, null), WendlowUserDataManager.GetDiscordTokens());
    }

    [Fact]
    public void A_refused_choice_changes_nothing_and_lets_her_out()
    {
        BeginAtHome();
        var player = WendlowUserDataManager.PlayerID;
        Assets.Accounts.SelectSessionScreen.Init(new(), "nobody's", SocialConnectProviderType.Facebook);
        Open(Assets.Accounts.SelectSessionScreen);
        Player.WaitFor("Unknown city (0)");
        Choose("Take this one");
        Choose("Leave it for good");
        Choose("Later");

        Player.WaitFor("Roll");
        Assert.Equal(player, WendlowUserDataManager.PlayerID);
    }

    [Theory]
    [InlineData("Discord", true)]
    [InlineData("Facebook", false)]
    public void A_sign_in_ends_by_the_back_key_or_by_itself(string provider, bool leaves)
    {
        ExpectError("Facebook login failed.");
        BeginAtHome();
        OpenMenu();
        Choose($"Sign in with {provider}");
        Player.WaitFor("Use my test account");
        if (leaves)
            Player.Strike(Key.Escape);
        Player.Wait(leaves ? 1 : SocialConnectProvider.Patience + 1);

        Assert.False(Player.Sees("Use my test account"));
        SignIn(provider);
        Player.WaitFor($"Sign out of {provider}");
    }

    [Fact]
    public void Apple_signs_in_only_where_it_is_supported_and_its_tokens_outlast_the_link()
    {
        ExpectError("Apple login failed.");
        BeginAtHome();
        var apple = WendlowManager.SocialConnectManager!.Apple!;
        Assert.Equal((false, null), Answer(apple.Connect));

        SignInKits.Current = SignInKits.Current with { Apple = new LocalApple(Assets.Accounts.TestAccountScreen) { IsCurrentPlatformSupported = true } };
        Loop.Run(() => apple.Init(WendlowUserDataManager.GetSocialPlatformId, WendlowUserDataManager.SetSocialPlatformId, () => Document,
            WendlowUserDataManager.FindRemoteSocialUser));
        apple.Connect().Forget();
        Choose("Use my test account");
        Loop.StepUntil(() => Document.AppleId != null);
        Loop.Run(apple.Disconnect);

        Assert.Null(Document.AppleId);
        Assert.NotNull(Document.AppleRefreshToken);
    }

    [Theory]
    [InlineData("comes back to the window")]
    [InlineData("opens the popup again, and waits")]
    public void The_newsletter_pays_once_when_she_comes_back_confirmed(string way)
    {
        BeginAtHome();
        var dice = Owned("Dice");
        OpenMenu();
        Assert.Equal("!", Scene.First<MainMenuView>()!.NewsletterNotification!.Text);
        Choose("Newsletter");
        Loop.StepUntil(() => !Loop.WorksOutside);
        var view = Scene.First<NewsletterSignupView>()!;
        view.EmailInputField.Text = "anna@example.org ";
        view.EmailInputField.Focus();
        Player.Strike(Key.Enter);
        Player.Wait(0.1f);
        Assert.True(view.InvalidEmailText.Active && view.EmailInputField.HasFocus);
        view.EmailInputField.Text = "anna@example.org";
        Choose("Sign up");
        Player.WaitFor(view.ConfirmText.Text);
        if (way.StartsWith("opens"))
        {
            Player.Tap(view.CloseButton);
            Choose("Newsletter");
            Player.WaitFor(view.ConfirmText.Text);
        }

        LetPass(TimeSpan.FromSeconds(30));
        if (way.StartsWith("comes"))
            Assets.Accounts.NewsletterScreen.SessionStarted();
        Loop.StepUntil(() => WendlowManager.NewsletterManager.IsConfirmed);
        Choose("Claim");
        Player.WaitFor("Report a question");

        Assert.False(Player.Sees("Newsletter"));
        Loop.Run(async () => Assert.False(await WendlowManager.NewsletterManager.ClaimNewsletter(() => Assert.Fail("She has it already."))));
        Assert.Equal(dice + 50, Owned("Dice"));
    }

    [Theory]
    [InlineData("a@b.c.d", true)]
    [InlineData("a@b", false)]
    [InlineData("@b.c", false)]
    [InlineData("a@@b.c", false)]
    [InlineData("a@b.c\n", false)]
    [InlineData(null, false)]
    public void An_address_has_a_name_and_a_domain_with_a_dot(string? address, bool valid) => Assert.Equal(valid, NewsletterManager.IsValidEmail(address));

    void SignIn(string provider)
    {
        Choose($"Sign in with {provider}");
        Choose("Use my test account");
    }

    void Take()
    {
        var run = Game.RunToken;
        Choose("Take this one");
        Loop.StepUntil(() => run.IsCancellationRequested);
        Player.WaitFor("Roll");
    }

    /// Returns the player who has signed in. Afterwards a new one plays on another machine, with the first one's test account and her menu open.
    string LeaveJourneyWithDiscord()
    {
        BeginAtHome();
        var first = WendlowUserDataManager.PlayerID;
        SetBalance(Items.Cash, 12345);
        WendlowUserDataManager.SetFacebookName("only hers");
        OpenMenu();
        SignIn("Discord");
        Player.WaitFor("Sign out of Discord");
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
        var key = Preferences.Device.Text("TestAccount_Discord")!;

        Loop.Restart(() => Task.CompletedTask);
        Loop.Step();
        Preferences.Device.Clear();
        Preferences.Device.Set("TestAccount_Discord", key);
        AsGuest = true;
        BeginAtHome();
        Assert.NotEqual(first, WendlowUserDataManager.PlayerID);
        OpenMenu();
        return first;
    }
}

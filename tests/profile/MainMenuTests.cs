/*
 * Drives the main menu by its visible texts and checks where the entries lead and which screen is
 * in front afterwards. An entry may open an address outside the game, put a plain screen over the
 * menu, or lead elsewhere and end the menu. Addresses land in Opened, which MenuGame fills, so no
 * browser is started.
 */
using Wendlow;

namespace Tests.Profile;

public sealed class MainMenuTests : MenuGame
{
    static string NewsBadge => Scene.First<MainMenuView>()!.NewsNotification!.Text;

    [Fact]
    public void The_menu_comes_back_after_a_plain_screen()
    {
        BeginAtHome();
        OpenMenu();
        Choose("Community");
        Assert.EndsWith("/about/community", Assert.Single(Opened));

        // The menu is still there, for opening an address does not close it.
        Choose("Credits");
        Assert.EndsWith("/about/credits", Opened[^1]);

        Choose("Settings");
        Assert.False(Player.Sees("World map"));
        Player.Tap(Scene.First<UserSettingsView>()!.CloseButton);
        Player.WaitFor("World map");
    }

    [Fact]
    public void Without_a_browser_she_gets_the_address_to_paste()
    {
        // This replaces the opener that the constructor of MenuGame has set. The next test gets
        // that one back, as xUnit makes a new instance for each test.
        Desktop.Opener = _ => throw new System.ComponentModel.Win32Exception();
        BeginAtHome();
        OpenMenu();
        Choose("Credits");
        Assert.True(Player.Sees(Terms.Get("Share/Unopened")));
        Assert.EndsWith("/about/credits", Clipboard.Text);
    }

    /// <summary>
    /// Unlike the close button of the settings, which returns to the menu, one Escape closes the
    /// screen and the menu behind it.
    /// </summary>
    [Theory]
    [InlineData("Settings")]
    [InlineData("News")]
    [InlineData("Daily gifts")]
    [InlineData("Redeem a code")]
    [InlineData("Report a question")]
    public void The_back_key_ends_a_plain_screen_and_the_menu_with_it(string entry)
    {
        BeginAtHome();
        Unlock(Items.TeamsUnlock);
        Open(Assets.Menu.MainMenu);
        Choose(entry);
        Assert.False(Player.Sees("World map"));
        // Here the first Escape only leaves the field in which she types.
        if (entry == "Redeem a code")
            Player.Strike(Key.Escape);
        Player.Strike(Key.Escape);
        Player.Wait(2);
        Assert.Same(HomeScreen, Top);
    }

    [Theory]
    [InlineData("World map", "Where to next?")]
    [InlineData("Album", "City of Light")]
    public void An_entry_that_leads_elsewhere_ends_the_menu(string entry, string there)
    {
        BeginAtHome();
        OpenMenu();
        Choose(entry);
        Player.WaitFor(there);
        // The new screen can be seen while the menu is still on its way out, so the check is for
        // closing and not for absence.
        Assert.True(Assets.Menu.MainMenu.IsClosing);
    }

    [Fact]
    public void The_daily_gifts_open_their_own_popup_and_not_the_shop()
    {
        BeginAtHome();
        Unlock(Items.TeamsUnlock);
        Open(Assets.Menu.MainMenu);
        Choose("Daily gifts");
        Player.Tap(Scene.First<DailyShortRewardPopup>()!.CloseButton!);
        // This entry can be chosen because closing the popup led back to the menu.
        Choose("Shop");
        Assert.Same(HomeScreen.ShopScreen, Top);
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Assert.Same(HomeScreen, Top);
    }

    [Fact]
    public void Only_what_is_unlocked_and_running_is_listed()
    {
        BeginAtHome();
        // Checked before the entry with a null action is added, so that one is sure to be the only
        // one without.
        Assert.All(Assets.Menu.MainMenu.ItemsData, entry => Assert.NotNull(entry.Action));
        Assets.Menu.MainMenu.ItemsData.Add(new(Icons.Team, "Toplist", null) { UnlockRequirement = Items.TeamsUnlock });
        OpenMenu();
        Assert.False(Player.Sees("Ranking") || Player.Sees("Discord") || Player.Sees("Clear the cached cities"));
        Assert.Equal(Assets.Menu.MainMenu.IsDailyRewardActive, Player.Sees("Daily gifts"));
        Player.Strike(Key.Escape);
        Player.Wait(1);

        Unlock(Items.TeamsUnlock);
        Open(Assets.Menu.MainMenu);
        Choose("Ranking");
        // Tapping an entry that has no action leaves the menu as it is.
        Assert.Same(Assets.Menu.MainMenu, Top);
    }

    [Theory]
    [InlineData("https://example.org/a", 1)]
    [InlineData("file:///bin/sh", 0)]
    [InlineData("xterm; ls", 0)]
    public void Only_web_and_mail_addresses_are_opened(string address, int opened)
    {
        BeginAtHome();
        // The entry is listed only with a link to lead to, so the value is set before the menu
        // opens.
        SetRemote("discord_invite_link", address);
        OpenMenu();
        Choose("Discord");
        Assert.Equal(opened, Opened.Count);
    }

    [Fact]
    public void News_pay_once_and_their_badge_counts_down()
    {
        BeginAtHome();
        WendlowUserDataManager.SetDeletedNews(2);
        WendlowUserDataManager.SetReadNews(2);
        var unread = Answer(WendlowManager.DataManager.GetUnreadNews).Count;
        var dice = Owned("Dice");
        OpenMenu();
        Assert.Equal($"{unread}", NewsBadge);

        Choose("News");
        var list = Scene.First<NewsView>()!;
        Assert.Equal(unread, list.NewsItemViewPool.GetItemViews().Count);
        var first = list.NewsItemViewPool.GetItemViews()[0];
        Player.Tap(first.ClaimButton);
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Player.Wait(1);
        // A claim begun in the list and left with Escape does not make the item read.
        Assert.False(first.NewsItemData.IsRead);

        Player.Tap(first.TitleText);
        Player.Wait(1);
        Player.Tap(Scene.First<NewsPopupView>()!.NewsItemView.ClaimButton);
        Player.Wait(3);
        Assert.True(first.HasReadStateChanger.CurrentState);

        // An item without a present has nothing to claim; opening it and closing it with Enter is
        // enough to make it read.
        var plain = list.NewsItemViewPool.GetItemViews().First(it => it.NewsItemData is { IsNew: true, HasPresent: false });
        Player.Tap(plain.TitleText);
        Player.Wait(1);
        Player.Strike(Key.Enter);
        Player.Wait(1);
        Assert.True(plain.HasReadStateChanger.CurrentState);

        Choose("Claim all");
        Loop.StepUntil(() => !list.ClaimAllButton.Enabled);
        Assert.Equal("Mark all as read", list.ClaimAllButton.Text);
        Player.Wait(1);
        Player.Tap(list.CloseButton);
        Player.Wait(1);
        // The dice are counted over the whole test, so a second payment by the button for all
        // would show here. With nothing unread the badge is empty and does not say 0.
        Assert.Equal((dice + 10, ""), (Owned("Dice"), NewsBadge));
    }
}

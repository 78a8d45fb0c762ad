using Tallymar;
using Wendlow;

namespace Tests.Home;

/// What happens between the player's choices: one thing at a time, and nothing shown that is no longer true.
public sealed class HomeLoopTests : HomeGame
{
    static string LocalsBadge => View.GetNotification(1).Text;

    /// Unlike a tap, it does not wait until somebody listens.
    void Click(Vector2 place)
    {
        Player.Press(place);
        Player.Release();
    }

    [Fact]
    public void Badge_and_ticket_follow_the_balances_while_she_does_nothing()
    {
        BeginAtHome();
        ClaimLevels();
        Assert.Equal("5", LocalsBadge);
        SetBalance(Items.Cash, 0);
        Player.Wait(0.2f);
        Assert.Equal("", LocalsBadge);

        HelpEverybody();
        SetBalance(Items.TravelTicket, 1);
        Player.WaitFor("Fly on!");
        Assert.Equal(HomeView.TicketSign, LocalsBadge);
        SetBalance(Items.TravelTicket, 0);
        Loop.StepUntil(() => !Player.Sees("Fly on!"));
    }

    [Fact]
    public void A_level_is_celebrated_only_when_the_piece_has_landed()
    {
        BeginAtHome();
        var piece = BoardController.BoardGame.PlayerItem!;
        Roll(QuietThrow);
        EarnPoints(1000);
        Loop.StepUntil(() => Top is ExperienceLevelUpViewController);
        var place = piece.WorldPosition;
        Player.Wait(1);
        Assert.Equal((place.X, place.Z), (piece.WorldPosition.X, piece.WorldPosition.Z));
    }

    [Fact]
    public void A_level_that_she_reaches_between_two_choices_is_celebrated_without_a_click()
    {
        BeginAtHome();
        HomeScreen.SetShouldOpenWorldMap();
        Player.WaitFor("Where to next?");
        Player.Wait(1);
        EarnPoints(1000);
        Player.Strike(Key.Escape);
        Loop.StepUntil(() => Top is ExperienceLevelUpViewController);
    }

    [Fact]
    public void A_pack_is_revealed_once_however_often_it_is_asked_for_and_Escape_opens_nothing_over_it()
    {
        BeginAtHome();
        Wallet.Economy.AddItem("CardPackItemConfig".GetEconomyItem(1));
        HomeScreen.TryOpenAvailableLoot(default).Forget();
        HomeScreen.TryOpenAvailableLoot(default).Forget();
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Player.Wait(1);
        Assert.Single(Loop.Nodes.Roots.SelectMany(root => root.FindAll<CollectCardPackItemView>()));
        Assert.Same(HomeScreen, Top);
    }

    [Fact]
    public void A_drag_that_is_taken_back_at_once_parts_no_page_from_its_tab()
    {
        BeginAtHome();
        var (pager, bar) = (HomeScreen.GetView().Find<Pager>()!, HomeScreen.GetView().TabBar);
        foreach (var (page, side) in new[] { (0, -1), (1, -1), (3, 1) })
        {
            Player.Tap(bar.GetTabButton(page));
            Player.Wait(0.8f);
            Player.Press(new(0, 500));
            foreach (var x in new[] { 140, 280, 420, 560, 700, 608, 517, 425, 334, 242, 151 })
                Player.MoveTo(new(side * x, 500));
            Player.Release();
            Player.Wait(2);
            Assert.Equal((pager.Page, pager.Page), (bar.ActiveTabIndex, HomeScreen.GetTabControllerIndex(HomeScreen.CurrentController)));
        }
    }

    [Fact]
    public void A_page_that_is_held_half_turned_stays_full()
    {
        BeginAtHome();
        var shop = HomeScreen.GetView().Find<Pager>()!.Pages[4];
        Player.Tap(HomeScreen.GetView().TabBar.GetTabButton(4));
        Player.Wait(1);
        var full = Texts();
        Player.Press(new(0, 500));
        for (var x = 0f; x < 0.6f * Canvas.WindowWidth; x += 60)
            Player.MoveTo(new(x, 500));
        Player.Wait(1.5f);
        Assert.NotSame(HomeScreen.ShopTab, HomeScreen.CurrentController);
        Assert.Equal(full, Texts());
        Player.Release();
        Player.Wait(1.5f);
        Assert.True(Texts() < full);

        int Texts() => shop.FindAll<Label>(hidden: false).Count();
    }

    [Fact]
    public void Who_is_held_on_a_page_cannot_leave_it_by_tab_key_or_swipe()
    {
        BeginAtHome();
        Player.Tap("City");
        Player.Wait(1);
        HomeScreen.DisableTabChange = true;
        Player.Tap("Board");
        Player.Strike(Key.Escape);
        Player.Drag(new(400, 600), new(-400, 600));
        Player.Wait(1);
        Assert.Same(HomeScreen.LocalsTab, HomeScreen.CurrentController);

        // The drag turned no page, so it was a click on a local and has opened her popup.
        Stack.GoHome();
        Player.Wait(1);
        HomeScreen.DisableTabChange = false;
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
    }

    [Fact]
    public void A_tab_that_is_clicked_during_the_round_opens_after_it()
    {
        BeginAtHome();
        Roll(QuietThrow);
        Player.Wait(1);
        Click(View.TabBar.GetTabButton(HomeView.LocalsPage).Box.Center);
        Player.Wait(0.5f);
        Assert.Same(HomeScreen.HomeViewTabViewController, HomeScreen.CurrentController);
        Loop.StepUntil(() => HomeScreen.CurrentController == HomeScreen.LocalsTab, 10);
    }

    [Fact]
    public void The_last_click_while_the_home_screen_is_busy_counts_after_it()
    {
        BeginAtHome();
        HomeScreen.DisableTabActivation = true;
        HomeScreen.LookAgain();
        Player.Wait(0.2f);
        var page = View.Find<HomeTabView>()!;
        foreach (var button in new Button[] { View.RollDiceButton, page.WorldButton, View.TabBar.GetTabButton(HomeView.LocalsPage), page.QuestsButton })
            Click(button.Box.Center);
        Player.Wait(3);
        Assert.Same(HomeScreen, Top);
        HomeScreen.DisableTabActivation = false;
        Player.Wait(1);
        Assert.Same(HomeScreen.HomeViewTabViewController.QuestsScreen, Top);
    }

    [Fact]
    public void A_popup_that_leaves_lets_a_click_through_but_not_the_second_half_of_a_double_click()
    {
        BeginAtHome();
        ClaimLevels();
        BoardController.QueueDiceRolls([QuietThrow]);
        var rounds = Wallet.Economy.AmountOf(Items.Dice);
        foreach (var next in new[] { null, View.RollDiceButton })
        {
            Player.Tap(View.Find<HomeTabView>()!.QuestsButton);
            Player.Wait(1);
            var place = Scene.First<QuestsView>()!.CloseButton.Box.Center;
            Click(place);
            Player.Wait(0.1f);
            Click(next?.Box.Center ?? place);
            Player.Wait(1.5f);
            Assert.Same(HomeScreen, Top);
            Assert.Equal(next == null ? rounds : rounds - 1, Wallet.Economy.AmountOf(Items.Dice));
        }
    }

    [Fact]
    public void Space_right_after_Escape_rolls_but_Escape_twice_leaves_only_the_popup()
    {
        BeginAtHome();
        ClaimLevels();
        var dice = Wallet.Economy.AmountOf(Items.Dice);
        BoardController.QueueDiceRolls([QuietThrow]);
        Player.Tap(View.Find<HomeTabView>()!.QuestsButton);
        Leave(then: Key.Space);
        Assert.Equal(dice - 1, Wallet.Economy.AmountOf(Items.Dice));

        Player.Tap("City");
        Player.Wait(1);
        Player.Tap(View.Find<HelpCityTabView>()!.HelpCityItemPreviewPool.GetItemViews()[^1].Button!);
        Leave(then: Key.Escape);
        Assert.Same(HomeScreen.LocalsTab, HomeScreen.CurrentController);

        void Leave(Key then)
        {
            Player.Wait(1);
            Player.Strike(Key.Escape);
            Player.Wait(0.1f);
            Player.Strike(then);
            Player.Wait(3);
            Assert.Same(HomeScreen, Top);
        }
    }

    [Fact]
    public void A_double_click_opens_the_menu_and_does_not_close_it()
    {
        BeginAtHome();
        var gear = HomeScreen.PlayerHUD.MainMenuButton.Box.Center;
        Click(gear);
        Player.Wait(0.1f);
        Click(gear);
        Player.Wait(1);
        Assert.IsType<MainMenuViewController>(Top);
    }

    [Fact]
    public void A_wish_for_the_map_waits_for_the_end_of_the_round()
    {
        BeginAtHome();
        Roll(QuietThrow);
        HomeScreen.SetShouldOpenWorldMap();
        // No city is no wish, and takes back none.
        HomeScreen.QueueTravelToCity(null);
        Player.Wait(2);
        Assert.Same(HomeScreen, Top);
        Loop.StepUntil(() => Top is WorldMapViewController);
    }

    [Fact]
    public void Who_rolls_on_with_enough_cash_is_reminded_and_then_taken_to_the_locals()
    {
        BeginAtHome();
        ClaimLevels();
        EarnPoints(1000);
        var city = HomeScreen.GetCurrentCity()!;
        city.Init(city.CashScale, city.LocalsCashScale, onboarding: true, rollsBeforeHelpLocals: 0, rollsBeforeOpenLocals: 1);
        Roll(QuietThrow);
        Player.WaitFor("Somebody needs help!");
        RoundOver();
        Player.Tap("Shop");
        Loop.StepUntil(() => HomeScreen.GetView().HelpLocalsExtraNotification.Alpha == 0);
        Player.Tap("Board");
        Player.WaitFor("Somebody needs help!");
        Roll(QuietThrow);
        Loop.StepUntil(() => HomeScreen.CurrentController == HomeScreen.LocalsTab);
    }

    [Fact]
    public void Queued_tutorials_come_once_each_after_a_round_and_what_they_hid_comes_back()
    {
        BeginAtHome();
        Unlock(Items.DiceMultiplierUnlock);
        var heard = new List<string>();
        SequenceTriggerHandle Handle(string name) => new() { OnComplete = _ => Hear(name) };
        Task Hear(string name)
        {
            heard.Add(name);
            return Task.CompletedTask;
        }
        var first = Handle("first");
        HomeScreen.ForceHideMultiplier();
        foreach (var handle in new[] { first, first, Handle("second") })
            HomeScreen.AddOnboardingToTrigger(handle);
        Assert.False(Player.Sees("x1"));

        Roll(QuietThrow);
        Player.WaitFor("x1");
        Assert.Equal(["first", "second"], heard);
    }

    [Theory]
    [InlineData(ActionNames.RollDice, null)]
    [InlineData(ActionNames.SelectTab, "1")]
    [InlineData(ActionNames.ExperienceButton, null)]
    public void A_tutorial_points_at_its_button_and_goes_on_when_that_is_pressed(string action, string? payload)
    {
        BeginAtHome();
        Stack.SetFlowPath(new([new FlowPathStep(action, Interactive: true, payload)], _ => Task.CompletedTask));
        var overlay = Scene.First<OnboardingOverlay>()!;
        Loop.StepUntil(() => overlay.Arrow.Shown);
        Player.Wait(1);
        Player.Tap(overlay.Cover.Hole.Box.Center);
        Loop.StepUntil(() => !Stack.FlowPath.HasActiveSteps);
    }

    [Fact]
    public void The_chat_is_watched_for_as_long_as_she_is_in_a_team()
    {
        BeginAtHome();
        var teams = WendlowManager.TeamsManager;
        Loop.Run(() => teams.CreateTeam(new() { Name = "Gulls", Description = "We fly.", CreatorCountryCode = "SE" }));
        Loop.Run(() => teams.SendMessage(teams.TeamId, new() { MessageType = LiveOps.TeamChatMessageType.Request }));
        teams.LastSeenChatMessageId = null;
        var watching = HomeScreen.UpdateChatNotificationTask(Game.RunToken);
        Loop.StepUntil(() => HomeScreen.TeamChat.PendingMessage);

        Loop.Run(teams.LeaveTeam);
        Loop.StepUntil(() => watching.IsCompleted);
        Assert.False(HomeScreen.TeamChat.PendingMessage);
    }
}

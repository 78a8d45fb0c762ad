/*
 * Plays the page of the locals as a player would, with taps, keys and waiting, and then checks
 * what is owned, which controller is on top and what can be read. BeginAtHome or BeginAmongLocals
 * from the base class starts each game; the first number of the latter comes on top of 100 cash,
 * and the others are steps the locals already have. ClaimLevels clears level popups that would
 * otherwise cover the page. Much depends on time: the thanks run for four seconds after the last
 * help, so the waits are chosen to fall before, at or after their end.
 */
using Tallymar;
using Wendlow;

namespace Tests.Cities;

public sealed class HelpingTests : LocalsPage
{
    [Fact]
    public void A_path_leads_out_of_a_popup_to_the_locals_and_helps_the_one_it_means()
    {
        BeginAtHome();
        Player.Strike(Key.Escape);
        Player.WaitFor("Leaving already?");
        // The actions run in order: the tab with index 1 has to be open before the local with
        // index 2 can be helped. The popup asks about quitting, and going home must not count as a
        // yes.
        FlowMain.Instance.FlowStackHandle.FlowStack!.GoHome(new(ActionNames.SelectTab, Payload: "1"), new(ActionNames.HelpLocal, Payload: "2"));
        Player.WaitFor("1/15");
        Assert.Equal(1, Owned(Locals[2].TypeName));
        Assert.False(App.IsQuitting);
    }

    [Fact]
    public void Prices_follow_the_steps_and_the_cash_at_once_and_too_little_cash_buys_nothing()
    {
        BeginAmongLocals();
        var price = (PriceButton)ButtonOf(0).Button!;
        Assert.Same(ButtonOf(0), Home.LocalsTab.GetCheapestUpgradeBuyButtonItemView());
        Help(0);
        // The first step costs 50 of the 100 cash, and the next one already costs 150. The button
        // shows that price at once, before the thanks are over.
        Assert.Equal((50, "150"), (Owned("Cash"), price.PriceText.Text));
        // A double click means only the first price.
        Player.Press(price.Box.Center);
        Player.Release();
        Player.Wait(1);
        Assert.False(Player.Sees("Not enough cash"));
        Assert.Equal(Hues.Off, price.Tone);
        // Local 0 now costs 150, so the cheapest step has moved on to local 1.
        Assert.Same(ButtonOf(1), Home.LocalsTab.GetCheapestUpgradeBuyButtonItemView());

        Help(0);
        Player.WaitFor("Not enough cash");
        Player.Strike(Key.Escape);
        Player.Wait(0.5f);
        Assert.Equal((50, 1), (Owned("Cash"), Owned(Locals[0].TypeName)));
        // 50 + 100 is exactly the price of 150, and that has to be enough.
        Give("Cash", 100);
        Player.Wait(0.25f);
        Assert.Equal(Hues.Go, price.Tone);
        Assert.Equal(0, Home.GetView().GetNotification(1).Alpha);
    }

    [Theory]
    [InlineData(1280, 720, false)]
    [InlineData(1422, 800, true)]
    [InlineData(2560, 1080, true)]
    [InlineData(800, 1000, true)]
    [InlineData(540, 960, false)]
    [InlineData(540, 960, true)]
    public void Calm_clicks_along_prices_that_are_too_high_buy_nothing(int width, int height, bool offer)
    {
        Loop.Resize(new(width, height));
        BeginAmongLocals();
        // Takes away all the cash of the start, so no step can be paid for.
        Give("Cash", -100);
        if (offer)
            Home.OfferFeatureController.AddFeatures([new LiveOps.DummyFeature("CashOffer", true)], []);
        // The upper edge of each price is nearest to what the popup sells.
        var prices = Enumerable.Range(0, 5).Select(ButtonOf).Select(it => it.Button!.Box).Select(it => new Vector2(it.Center.X, it.Top - 1)).ToList();
        // The spots were measured before the first popup opened. From the second tap on, the click
        // falls on whatever the popup shows there, and that must not be something for sale.
        foreach (var price in prices)
        {
            Player.Tap(price);
            Player.Wait(1);
            Assert.True(Player.Sees("Not enough cash"));
        }
        // The Dice are checked too, because the popup offers cash in exchange for them.
        Assert.Equal((0, 60), (Owned("Cash"), Owned("Dice")));
    }

    [Theory]
    [InlineData(1422, 800, 1)]
    [InlineData(950, 900, 1)]
    [InlineData(900, 900, 1)]
    [InlineData(800, 1000, 3)]
    public void In_a_window_that_is_no_column_all_locals_are_in_view_at_once(int width, int height, int lines)
    {
        Loop.Resize(new(width, height));
        BeginAmongLocals();
        var locals = Page.HelpCityItemPreviewPool.GetItemViews().Select(it => it.Box).ToList();
        Assert.Equal(lines, locals.Select(it => it.Top).Distinct().Count());
        // Heights grow upwards. The lower edge of a local, Top minus Height, must not reach below
        // the top of the first button, and her upper edge must stay inside the scroll area.
        Assert.All(locals, it => Assert.InRange(it.Top, ButtonOf(0).Box.Top + it.Height, Page.ScrollRect.Box.Top));
    }

    [Fact]
    public void The_steps_of_a_local_are_equally_high_also_when_more_come_in_less_room()
    {
        var steps = Scene.Current.Add(new ProgressSlider { Segmented = true, Anchor = Anchor.Center, Width = 360, Height = 38 });
        steps.Set(1, 3);
        steps.Height = 28;
        // Three bars exist from the time when the height was 38. They have to shrink to 28
        // together with the two that are added now.
        steps.Set(1, 5);
        Loop.Step();
        Assert.Equal([28, 28, 28, 28, 28], steps.FindAll<Bar>().Select(it => it.Area.Height));
    }

    [Fact]
    public void The_way_to_the_ticket_only_counts_up_while_she_helps_on_and_on()
    {
        BeginAmongLocals(10_000);
        ClaimLevels();
        var count = Page.FindAll<Label>().First(it => it.Text == "0/15");
        var done = 0;
        for (var i = 0; done < 10; i++)
        {
            // Ten helps give each of the five locals two steps. After that the rounds only let
            // frames pass until the label has caught up.
            if (i < 10)
                Help(i % 5);
            for (var frame = 0; frame < 15; frame++, Loop.Step())
            {
                var shown = int.Parse(count.Text.Split('/')[0]);
                // Checked in each frame: the number may lag behind, but it may neither fall nor
                // run past the ten helps.
                Assert.InRange(shown, done, 10);
                done = shown;
            }
        }
    }

    [Theory]
    [InlineData(0.2f)]
    [InlineData(2)]
    public void The_back_key_leads_to_the_board_also_while_a_local_still_gives_thanks(float after)
    {
        BeginAmongLocals();
        ClaimLevels();
        Help(0);
        Player.Wait(after);
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Player.Wait(1);
        Assert.Equal((true, 1), (Home.CurrentController == Home.HomeViewTabViewController, Owned(Locals[0].TypeName)));
    }

    /// The thanks end four seconds after the last help.
    [Fact]
    public void A_click_on_a_tab_is_heard_also_in_the_moment_when_the_thanks_end()
    {
        BeginAmongLocals(10_000);
        ClaimLevels();
        // The waits go from 3.92 to about 4.2 seconds in steps of a fortieth, so the clicks fall
        // shortly before, at and after the end of the thanks. The first four locals get three
        // steps each, which is all they can take.
        for (var i = 0; i < 12; i++)
        {
            Help(i % 4);
            Player.Wait(3.92f + i / 40f);
            Player.Press(Home.GetView().TabBar.GetTabButton(HomeView.BoardPage).Box.Center);
            Player.Release();
            Loop.StepUntil(() => Home.CurrentController != Home.LocalsTab);
            Player.Tap("City");
            Player.Wait(1);
        }
    }

    /// Tokens of the pass are laid when she comes back, and the screen waits for them.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Back_on_the_board_her_first_click_counts_at_once(bool wantsToRoll)
    {
        BeginAmongLocals(10_000);
        ClaimLevels();
        Home.Items.TravelPassUnlock.AlwaysOwned = true;
        Help(0);
        Settle();
        var view = Home.GetView();
        // Counted before she returns, so that a roll shows as fewer dice.
        var dice = Owned("Dice");
        Player.Tap("Board");
        Loop.StepUntil(() => Home.CurrentController != Home.LocalsTab);
        Player.Wait(0.3f);

        Player.Press((wantsToRoll ? (Node2D)view.RollDiceButton : view.TabBar.GetTabButton(HomeView.LocalsPage)).Box.Center);
        Player.Release();
        // The limit is part of the test: a click that is only kept until the tokens are laid would
        // come too late.
        Loop.StepUntil(() => wantsToRoll ? Owned("Dice") < dice : Home.CurrentController == Home.LocalsTab, 3);
    }

    [Theory]
    [InlineData("a tab")]
    [InlineData("a slow finger")]
    public void A_click_while_the_page_slides_in_helps_nobody(string way)
    {
        BeginAmongLocals();
        Player.Tap("Album");
        Player.Wait(1);
        if (way == "a tab")
            Player.Tap("City");
        else
            Player.Drag(new(450, 500), new(-300, 500), frames: 60);
        // The page is still moving at this moment. The place of the button is therefore asked for
        // again right before the press.
        Player.Wait(0.12f);
        Player.MoveTo(ButtonOf(1).Button!.Box.Center);
        Player.Press(ButtonOf(1).Button!.Box.Center);
        Player.Release();
        Player.Wait(1);
        // The 100 cash of the start is untouched, so the click has bought nothing.
        Assert.Equal(100, Owned("Cash"));
    }

    [Fact]
    public void Three_quick_steps_have_one_run_and_one_celebration_and_the_journey_goes_on()
    {
        PlayUpright();
        // With the 100 of the start the cash pays for exactly three last steps. The locals have 12
        // of 15 steps, and the three with two get one more each.
        BeginAmongLocals(3 * LastStep - 100, 3, 3, 2, 2, 2);
        foreach (var local in new[] { 2, 3, 4 })
        {
            Help(local);
            // Half a second is well within the thanks, so each help joins the run of the one
            // before.
            Player.Wait(0.5f);
        }
        FlyOn();
        Loop.StepUntil(() => OnTop is not LocalsCelebrationViewController);
        // The check sits inside the condition so that it runs on each step up to the map. A second
        // celebration would be caught even if it closed by itself.
        Loop.StepUntil(() =>
        {
            Assert.IsNotType<LocalsCelebrationViewController>(OnTop);
            return OnTop is WorldMapViewController;
        }, 120, "the map");
        Assert.Equal((15, 0), (Owned(Home.LocalsTab.HelpLocalTracker.TypeName), Owned("Cash")));
        // Five points for each of the 15 steps.
        Assert.Equal(15 * 5, EconomyManager.Instance.ProgressionCurrencyAmount);

        Player.WaitFor("Meet the locals");
        Player.WaitFor("Level 3!");
        Player.WaitFor("Roll");
        Player.Tap("City");
        Player.WaitFor("Ticket to London");
        Assert.Equal((0, 0f), (Owned("TravelTicket"), Page.ScrollRect.Position.Y));
        // Loading a finished city must not count its steps a second time.
        var score = WendlowUserDataManager.GetPlayerScore();
        SaveAndBegin();
        Player.Tap("City");
        Player.WaitFor("Ticket to London");
        Assert.True(WendlowManager.Cities[0].LocalsCompleted());
        Assert.Equal(score, WendlowUserDataManager.GetPlayerScore());
    }

    [Fact]
    public void The_list_stands_where_it_stood_when_the_window_is_turned_and_turned_back()
    {
        PlayUpright();
        BeginAmongLocals();
        Page.ScrollRect.Position = Vector2.One;
        // This window has all locals in view and nothing to scroll, and the place of the list must
        // not get lost there.
        Loop.Resize(new(1422, 800));
        Player.Wait(0.1f);
        PlayUpright();
        Player.Wait(0.1f);
        Assert.Equal(0, Page.ScrollRect.Window.Top);
    }

    [Fact]
    public void Who_closes_the_game_a_second_after_the_last_step_is_celebrated_at_the_next_start_and_flies_on()
    {
        // 3 + 3 + 3 + 3 + 2 makes 14 of 15 steps, and the cash is just enough for the last one.
        BeginAmongLocals(LastStep - 100, 3, 3, 3, 3, 2);
        ClaimLevels();
        Help(4);
        // The thanks are still running when the game is saved, so the celebration has not begun
        // and has to follow from the stored steps.
        Player.Wait(1);
        SaveAndBegin();
        FlyOn();
        Player.WaitFor("Off we go!");
    }

    [Fact]
    public void Who_leaves_the_celebration_by_Escape_stays_and_can_fly_later()
    {
        BeginAmongLocals(LastStep - 100, 3, 3, 3, 3, 2);
        ClaimLevels();
        Help(4);
        Stay();
        // The next start celebrates once more.
        SaveAndBegin();
        Stay();
        Player.Tap("Fly on!");
        Player.WaitFor("Off we go!");

        void Stay()
        {
            Loop.StepUntil(() => OnTop is LocalsCelebrationViewController);
            Player.Wait(4);
            Player.Strike(Key.Escape);
            Player.WaitFor("Roll");
            // Long enough to show that neither the celebration nor the flight comes back by
            // itself. The ticket remains a single one, also after the second start.
            Player.Wait(5);
            Assert.Equal((1, Home), (Owned("TravelTicket"), OnTop));
        }
    }

    [Fact]
    public void A_raid_on_one_local_does_not_hide_that_everybody_was_helped()
    {
        BeginAmongLocals(LastStep - 100, 3, 3, 3, 3, 2);
        ClaimLevels();
        // Local 0 has all her steps and is raided before the last help. The celebration goes by
        // the steps and comes all the same.
        Locals[0].SetAttacked(true);
        Help(4);
        FlyOn();
        Player.WaitFor("Off we go!");
    }

    /// The celebration stays open until she wants to fly on.
    void FlyOn()
    {
        Loop.StepUntil(() => OnTop is LocalsCelebrationViewController, what: "the celebration");
        // Ten seconds without a key: the ticket is still owned afterwards, so the flight has not
        // started by itself.
        Player.Wait(10);
        Assert.Equal(1, Owned("TravelTicket"));
        Player.Strike(Key.Enter);
    }

    [Fact]
    public void A_level_waits_for_the_popup_that_is_open_and_holds_the_player_on_the_page()
    {
        BeginAmongLocals(1000);
        foreach (var local in new[] { 4, 3, 2, 1, 0 })
            Help(local);
        Player.Tap(Page.HelpCityItemPreviewPool.GetItemViews()[^1].Button!);
        // Twice as long as the thanks take, so the level is due by now and is held back only by
        // the open popup.
        Player.Wait(8);
        Assert.IsType<PersonInfoViewController>(OnTop);

        Player.Strike(Key.Escape);
        Loop.StepUntil(() => OnTop is ExperienceLevelUpViewController, what: "the level");
        Settle();
        Assert.Same(Home.LocalsTab, Home.CurrentController);
    }

    [Fact]
    public void Whoever_has_tapped_another_tab_buys_nothing_more_on_her_way()
    {
        BeginAmongLocals(1000);
        ClaimLevels();
        Help(0);
        Player.Wait(0.7f);
        // The place is taken before the tap on the tab, while the button still stands where she
        // would click.
        var price = ButtonOf(1).Button!.Box.Center;
        Player.Tap("Board");
        Player.Press(price);
        Player.Release();
        Loop.StepUntil(() => Home.CurrentController == Home.HomeViewTabViewController);
        Assert.Equal(0, Owned(Locals[1].TypeName));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(4.5f)]
    public void A_tab_that_is_tapped_during_the_thanks_opens_after_them(float seconds)
    {
        BeginAmongLocals(1000);
        foreach (var local in new[] { 4, 3, 2, 1, 0 })
            Help(local);
        Player.Wait(seconds);
        Player.Tap("Board");
        // The tap is remembered, not obeyed at once. No levels were claimed in advance here, so
        // one can still come before the board opens.
        Assert.Same(Home.LocalsTab, Home.CurrentController);
        Settle();
        Player.Wait(3);
        Assert.Same(Home.HomeViewTabViewController, Home.CurrentController);
    }

    [Fact]
    public void The_points_of_a_help_fly_only_when_the_popup_over_it_has_closed()
    {
        BeginAmongLocals();
        ClaimLevels();
        Help(0);
        Player.Wait(1);
        Player.Tap(Scene.First<CurrencyHUDView>()!.CurrencyItemPool.GetItemViews()[1].Button!);
        // The thanks ended two seconds ago. Without the popup the points would have flown by now.
        Player.Wait(6);
        Assert.NotSame(Home, OnTop);
        Assert.Null(Scene.First<FlightView>());

        Player.Strike(Key.Escape);
        Loop.StepUntil(() => Scene.First<FlightView>() != null, what: "the points");
    }

    [Fact]
    public void The_plus_beside_her_cash_leads_to_more_right_after_she_has_helped()
    {
        BeginAmongLocals();
        Help(0);
        Player.Wait(1);
        Player.Tap(Scene.First<CurrencyHUDView>()!.CurrencyItemPool.GetItemViews()[0].Button!);
        Player.WaitFor("Cash for dice");
    }

    [Fact]
    public void Who_has_helped_and_taps_another_tab_is_there_soon()
    {
        BeginAmongLocals(1000);
        ClaimLevels();
        Help(0);
        Player.Wait(0.5f);
        Player.Tap("Board");
        // With the levels already claimed nothing else is waiting, and the tab opens within this
        // time although the thanks began just before.
        Player.Wait(2.5f);
        Assert.Same(Home.HomeViewTabViewController, Home.CurrentController);
    }

    [Theory]
    [InlineData(4.05f)]
    [InlineData(4.15f)]
    public void The_next_step_is_sold_while_the_points_of_the_last_one_fly(float seconds)
    {
        BeginAmongLocals(1000, 1, 1, 1, 1);
        ClaimLevels();
        Help(4);
        // Both waits end shortly after the four seconds of thanks, when the points are on their
        // way.
        Player.Wait(seconds);
        Help(4);
        Assert.Equal(2, Owned(Locals[4].TypeName));
    }

    [Fact]
    public void A_raid_keeps_a_city_unfinished_until_it_is_repaired()
    {
        BeginAtHome();
        ClaimLevels();
        foreach (var local in Locals)
            Give(local.TypeName, local.MaxAmount);
        // All steps are done, yet one raided local keeps the state at NotCompleted.
        Locals[1].SetAttacked(true);
        Give("Cash", 1000);
        Player.Tap("City");
        Player.WaitFor("Ticket to Rome");
        Assert.Equal((CompletionState.NotCompleted, 1), (Home.LocalsTab.GetCurrentState(), Home.LocalsTab.GetRepairableAmount()));
        // Only the raided local has something to sell, namely her repair.
        Assert.Equal((false, true), (ButtonOf(0).Button!.Enabled, ButtonOf(1).Button!.Enabled));

        var cash = Owned("Cash");
        Help(1);
        Player.WaitFor("Fly to Rome");
        // The button has charged the price of the repair, not that of a step, and lifted the raid.
        Assert.Equal((false, cash - WendlowManager.Cities[0].RepairCost.Amount), (Locals[1].IsAttacked, Owned("Cash")));
    }

    /// <summary>
    /// The four rows are: a press before the raid with a quick release, which buys the step; the
    /// same press held for a second, which buys nothing; a press 0.2 seconds after the raid, too
    /// soon to have read the new price, which buys nothing; and a press after a full second, which
    /// pays for the repair.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, true)]
    [InlineData(0, 1, 0, true)]
    [InlineData(0.2f, 0, 0, true)]
    [InlineData(1, 0, 0, false)]
    public void A_click_buys_what_she_read_whenever_a_raid_comes(float secondsBeforePress, float secondsHeld, int steps, bool raided)
    {
        BeginAmongLocals(1000);
        var place = ButtonOf(0).Button!.Box.Center;
        Player.Wait(1);
        if (secondsBeforePress == 0)
            Player.Press(place);
        Locals[0].SetAttacked(true);
        // Makes the page take notice of the raid, so the button changes under the finger that is
        // already down.
        Home.LookAgain();
        Player.Wait(secondsBeforePress);
        if (secondsBeforePress > 0)
            Player.Press(place);
        Player.Wait(secondsHeld);
        Player.Release();
        Player.WaitFor(raided ? "Needs repair" : "0/15");
        Assert.Equal((steps, raided), (Owned(Locals[0].TypeName), Locals[0].IsAttacked));
        // A bought step costs the first price of the chain. If the raid is still there nothing was
        // bought, and if it is gone the repair was paid.
        var cost = steps > 0 ? ButtonOf(0).CostChain.EconomyItems[0].Amount : raided ? 0 : WendlowManager.Cities[0].RepairCost.Amount;
        Assert.Equal(1100 - cost, Owned("Cash"));
    }

    [Fact]
    public void A_local_tells_her_story_with_what_is_done_struck_off()
    {
        BeginAmongLocals(0, 2, 0, 0, 0, 0);
        // The item views run in the opposite order to the locals, so the last one belongs to local
        // 0.
        Player.Tap(Page.HelpCityItemPreviewPool.GetItemViews()[^1].Button!);
        Player.WaitFor(Locals[0].Visuals.InfoText2);
        var lines = Scene.First<PersonInfoItemView>()!.FindAll<Label>(hidden: false);
        // Two of her three steps are done, so two of the three lines are struck off.
        Assert.Equal([true, true, false], lines.Select(line => line.Style.Strike));
    }

    /// <summary>
    /// A room needs one look more than it has steps, for the state before the first. Three steps
    /// take four of the six looks, two from the front and two from the back. Two steps take three,
    /// and the odd one comes from the front.
    /// </summary>
    [Theory]
    [InlineData(3, new float[] { 0, 1, 4, 5 })]
    [InlineData(2, new float[] { 0, 1, 5 })]
    [InlineData(5, new float[] { 0, 1, 2, 3, 4, 5 })]
    public void Fewer_steps_leave_out_the_middle_of_a_room_s_looks(int steps, float[] looks) =>
        Assert.Equal(looks, HelpCityItemView.ForSteps([0, 1, 2, 3, 4, 5], steps));
}

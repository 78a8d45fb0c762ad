/*
 * Plays the pass screens in the whole game, from the board or the shop through claiming and buying
 * to the end of a season. A test begins the game with both passes unlocked, opens one through the
 * helpers at the end, acts through the player and then compares the wallet, the screen stack and
 * the visible text. Amounts are read before the act and compared as differences, because a new
 * game already owns something. Animations take time, so the waits between the acts matter, and
 * where one is missing the test checks just that moment.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Passes;

/// The first tiers of the travel pass: a free one and a gold one for 8 points each, then a free one for 10.
public sealed class PassScreenTests : WholeGame
{
    /// <summary>
    /// These are properties and not fields, so that after a new beginning they lead to the running
    /// game's objects and not to those of the one before.
    /// </summary>
    static Assets Assets => BoardController.Assets;
    static TravelPassEventContent Travel => Assets.Passes.TravelPass;
    static PassEventContentConfig Explorer => Assets.Passes.ExplorerPass;
    static FlowStack Stack => Assets.Startup.Screens.FlowStack!;
    /// <summary>
    /// Reads the page that is open at the moment; without one it throws, so a pass has to be opened
    /// first.
    /// </summary>
    static IReadOnlyList<PassTierItemView> Tiers => Scene.First<PassView>()!.TierItems.GetItemViews();
    static PassScrollerView Grouped => Scene.First<PassScrollerView>()!;

    [Fact]
    public void A_tier_is_paid_once_also_when_the_game_ends_while_it_flies()
    {
        // Nine points complete the first tier and leave 1 of 8 for the second, hence the text that
        // is waited for.
        BeginWithPasses();
        OpenTravelPass(points: 9);
        Player.WaitFor("1/8");
        var dice = Owned("Dice");

        Player.Tap(Tiers[0].ClaimButton);
        // Saved straight after the tap, while the dice still fly. The payment and the claim must
        // both be in that save, or the dice would be lost or could be claimed again.
        SaveAndBegin();
        Player.WaitFor("Roll");
        // The points came back with the save, so none are given here.
        OpenTravelPass(points: 0);

        Assert.Equal(dice + 10, Owned("Dice"));
        Assert.False(Player.Sees("Claim"));
    }

    [Fact]
    public void The_water_round_the_board_stands_still_while_a_page_or_a_popup_hides_it()
    {
        using var paper = SKSurface.Create(new SKImageInfo(540, 960));
        // The interface is drawn on a surface in memory, so the test needs no window.
        Loop.Drawing = () => Loop.DrawInterface(paper.Canvas);
        BeginWithPasses();
        Player.Wait(1);
        Assert.True(Loop.Stage.Lives);

        OpenTravelPass(points: 0);
        Assert.False(Loop.Stage.Lives);
        Player.Strike(Key.Escape);
        Player.Wait(2);
        Assert.True(Loop.Stage.Lives);

        // The first Escape closed the page; on the bare board the second brings up a popup, which
        // hides the water as well.
        Player.Strike(Key.Escape);
        Player.Wait(2);
        Assert.False(Loop.Stage.Lives);
    }

    [Fact]
    public void A_new_reward_is_hers_at_the_first_click()
    {
        BeginWithPasses();
        Travel.UnlockRequirementItemConfig = null;
        // Opened without the usual helper, whose three seconds of waiting would let the first
        // animation pass. The click comes as soon as the button is shown and has a width.
        Open(Travel, points: 9);
        var dice = Owned("Dice");
        Loop.StepUntil(() => Scene.First<PassView>() != null && Tiers is [{ ClaimButton: { Shown: true, Box.Width: > 0 } }, ..]);
        Player.Press(Tiers[0].ClaimButton.Box.Center);
        Player.Release();
        Player.Wait(1);
        Assert.Equal(dice + 10, Owned("Dice"));
    }

    [Fact]
    public void While_a_reward_flies_the_other_buttons_show_that_they_wait()
    {
        BeginWithPasses();
        // 32 points are more than 8 + 8 + 10, so three tiers are complete. The first and third are
        // free and can be claimed without a purchase.
        OpenTravelPass(points: 32);

        Player.Tap(Tiers[0].ClaimButton);
        // Checked before any wait, while the first reward is still on its way.
        Assert.Equal(ButtonState.Disabled, Tiers[2].ClaimButton.State);
        Player.Wait(3);
        Player.Tap(Tiers[2].ClaimButton);

        Player.Wait(3);
        Assert.False(Player.Sees("Claim"));
    }

    [Theory]
    [InlineData(1422, 800)]
    [InlineData(2560, 1080)]
    public void In_a_wide_window_the_tiers_stand_near_the_way_to_the_next_reward(int width, int height)
    {
        // The size is set before the game begins, so that the pages are built for it.
        Loop.Resize(new(width, height));
        BeginWithPasses();
        OpenTravelPass(points: 9);

        var page = Scene.First<PassPage>()!;
        // The card with the progress is known by the bar inside it.
        var progress = page.FindAll<Card>().Single(card => card.Find<Bar>() != null);
        // The distance may not be negative either, so the tiers do not overlap the card.
        Assert.InRange(page.Find<ScrollView>()!.Box.X - progress.Box.Right, 0, 0.1f * Canvas.WindowWidth);
    }

    [Theory]
    [InlineData(1422, 800)]
    [InlineData(540, 960)]
    public void Scrolled_tiers_leave_under_the_card_or_over_the_edge_of_a_wide_window(int width, int height)
    {
        Loop.Resize(new(width, height));
        BeginWithPasses();
        OpenTravelPass(points: 9);

        var page = Scene.First<PassPage>()!;
        var progress = page.FindAll<Card>().Single(card => card.Find<Bar>() != null);
        // In a wide window the list reaches past the top of the page. In a tall one it reaches
        // past the lower edge of the progress card, so that rows vanish beneath it.
        Assert.True(page.Find<ScrollView>()!.Box.Top > (Canvas.Wide ? page.Box.Top : progress.Box.Y));
    }

    [Fact]
    public void A_gold_tier_leads_to_the_offer_and_is_claimed_after_it()
    {
        BeginWithPasses();
        Give(Assets.Items.Cash, 100_000);
        // 16 points complete the gold tier too, but without the gold pass its button leads to the
        // offer instead of paying.
        OpenTravelPass(points: 16);
        var cash = Owned("Cash");
        var room = Assets.Items.Dice.MaxAmount;

        Player.Tap(Tiers[1].ClaimButton);
        Player.WaitFor("Gold Travel Pass");
        Player.Wait(1);
        Player.Tap(Scene.First<PassOfferView>()!.GoldItemView.PurchaseButton!);
        Player.WaitFor("Upgrade to diamond");
        Player.Wait(3);

        Assert.Equal(cash - Assets.Passes.GoldPassProduct.Create().Price.Amount, Owned("Cash"));
        // The pass also raises the limit of dice by 20, so the limit was read before the purchase.
        Assert.Equal(room + 20, Assets.Items.Dice.MaxAmount);
        Assert.True(WendlowUserDataManager.HasPass);
        var dice = Owned("Dice");
        Player.Tap(Tiers[1].ClaimButton);
        // No wait stands between the tap and this line: the reward is booked at once, and only its
        // picture flies later.
        Assert.Equal(dice + 15, Owned("Dice"));
        Assert.Contains(Reported(), it => it.Name == "Pass_Tier_Claimed");

        Player.Wait(3);
        Player.Tap("Upgrade to diamond");
        Player.WaitFor("Yours");
        Player.Wait(1);
        // The upgrade has its own item in the offer, apart from the one that sells the diamond
        // pass outright.
        Player.Tap(Scene.First<PassOfferView>()!.GoldToDiamondItemView.PurchaseButton!);
        Player.WaitFor("The whole pass is yours this season.");
        Assert.False(Player.Sees("Upgrade to diamond"));
    }

    [Fact]
    public void Without_a_season_for_her_there_is_no_offer()
    {
        // Begun without the passes' helper, so the requirements for unlocking them stay in force
        // and there is no season for her.
        BeginAtHome();
        Assert.False(Scene.First<HomeView>()!.PassButton.Active);

        // Goes straight to the banner's step by a path, as the button at home is hidden.
        Stack.GoHome(new FlowPathStep(ActionNames.PassBannerButton));
        Loop.StepUntil(() => Player.Sees("No season is running just now."));

        Assert.False(Player.Sees("Gold Travel Pass"));
        Assert.False(WendlowUserDataManager.HasPass);
    }

    [Fact]
    public void The_banner_in_the_shop_leads_to_the_offer_and_goes_with_the_diamond_pass()
    {
        PlayUpright();
        BeginWithPasses();
        Give(Assets.Items.Cash, 100_000);
        Player.Tap("Shop");
        Player.Tap("Offers");
        Player.WaitFor("Look");
        Player.Wait(1);

        // Taps the headline and not a button, so the whole banner has to lead to the offer.
        Player.Tap(Scene.First<PassBannerOfferItemView>()!.Find<BigHeaderText>()!.Box.Center);
        Player.WaitFor("Gold Travel Pass");
        Player.Wait(1);
        Player.Tap(Scene.First<PassOfferView>()!.DiamondItemView.PurchaseButton!);
        Player.Wait(6);

        Assert.Equal(PassTierType.Tier2, WendlowUserDataManager.GetPassTierType());
        // The pattern is met by a banner that is gone as well as by one that is hidden.
        Assert.False(Scene.First<PassBannerOfferItemView>() is { Shown: true });
    }

    [Fact]
    public void In_the_shop_a_dot_turns_to_its_pass_and_the_banner_hears_of_a_new_track()
    {
        PlayUpright();
        BeginWithPasses();
        Player.Tap("Shop");
        Player.Tap("Offers");
        Player.Wait(1);
        var carousel = Scene.First<PassesHUDView>()!;
        // The chip for the track is told from the others by its gold tone.
        var premium = carousel.Find<TravelPassBannerItemView>()!.FindAll<Chip>().Single(chip => chip.Tone == Hues.Gold);
        Assert.False(premium.Active);

        carousel.Strip.Pagination.FindAll<Button>().Last().Press();
        // The pass is given straight to the wallet, with no purchase on a screen, so the banner
        // can learn of it only from the change itself.
        Give(Assets.Items.DiamondPass, 1);
        Player.Wait(0.3f);

        Assert.Equal((1, true, "Diamond"), (carousel.Strip.Pager.Page, premium.Active, premium.Text));
    }

    [Fact]
    public void The_list_of_rewards_leaves_the_pass_open_and_follows_a_path()
    {
        BeginWithPasses();
        OpenGroupedPass(points: 5);
        Player.Tap(Grouped.ContentButton);
        Player.Wait(1);
        // Escape may close only the list on top; the pass beneath has to be the current screen
        // again.
        Player.Strike(Key.Escape);
        Player.Wait(1);
        Assert.Same(Assets.Passes.GroupedPassScreen, Stack.CurrentViewController);

        // The path's single step tells the next screen to close, so the list that is pushed now
        // goes away by itself.
        Stack.SetFlowPath(new FlowPath([new(ActionNames.Close)]));
        Stack.Push(Assets.Passes.PassContentScreen).Forget();
        Player.Wait(2);
        Assert.Same(Assets.Passes.GroupedPassScreen, Stack.CurrentViewController);
    }

    [Fact]
    public void A_pass_brings_her_team_a_gift_and_her_no_dice_for_the_hours_in_which_she_was_full()
    {
        BeginWithPasses();
        var teams = WendlowManager.TeamsManager;
        Loop.Run(() => teams.CreateTeam(new() { Name = "Gulls", Description = "We fly.", CreatorCountryCode = "SE" }));
        Give(Assets.Items.Cash, 100_000);
        // The dice are full and their clock is set back by a day. When the pass makes room for 20
        // more, that day must not count as charging time, or the new room would fill at once.
        Wallet.Economy.UpdateItem(Assets.Items.Dice.Create(Assets.Items.Dice.MaxAmount));
        ((RechargingItem)Wallet.Economy.GetItem(Assets.Items.Dice)!).Timestamp = OlvixApi.AssumedBackendTime.AddDays(-1).Ticks;
        var dice = Owned("Dice");

        Stack.GoHome(new FlowPathStep(ActionNames.PassBannerButton));
        Player.WaitFor("Gold Travel Pass");
        Player.Wait(1);
        Player.Tap(Scene.First<PassOfferView>()!.GoldItemView.PurchaseButton!);
        Player.Wait(6);
        // The gift is sent to the team outside the game's own steps, so the chat is read only when
        // that work is done.
        Loop.StepUntil(() => !Loop.WorksOutside);

        Assert.Equal((dice, dice + 20), (Owned("Dice"), Assets.Items.Dice.MaxAmount));
        Loop.Run(async () => Assert.Single((await teams.GetChat(0, 100))!,
            it => it is { MessageType: LiveOps.TeamChatMessageType.PassReward, Player.HasPass: true }));
    }

    [Fact]
    public void The_bag_shows_what_is_in_it_and_pays_all_of_it_at_once()
    {
        BeginWithPasses();
        Give(Assets.Items.DiamondPass, 1);
        OpenTravelPass(Travel.MaxAmount());
        var dice = Owned("Dice");

        Player.Tap(Tiers[^1].MultiItemRewardButton);
        Player.Wait(1);
        // A tap on the bag only shows its contents; nothing is claimed by it.
        Assert.True(Tiers[^1].EconomyItemToast.Shown);
        // Pressed directly and followed by a single step, so both rewards must be in the wallet
        // before any animation ends.
        Tiers[^1].ClaimButton.Press();
        Loop.Step();

        Assert.Equal(dice + 100, Owned("Dice"));
        Assert.Equal(1, Owned("PremiumLootCrate"));
    }

    [Fact]
    public void A_pass_that_is_open_closes_with_its_season_once_a_box_has_been_opened()
    {
        BeginWithPasses();
        OpenGroupedPass(points: 25);
        Player.Tap(Cell(2, 0).ClaimButton);
        Player.Wait(1);

        LetPass(TimeSpan.FromDays(15));
        // Asking for the time lets the game learn that the fifteen days have passed.
        Loop.Run(() => OlvixApi.GetBackendTime());
        Player.Wait(1);
        Assert.NotNull(Scene.First<PrizeRevealView>());
        // Every Escape moves the opened box on. The pass must stay open beneath it until the last
        // prize has been seen, although its season is over.
        while (Scene.First<PrizeRevealView>() != null)
        {
            Assert.True(Grouped.Shown);
            Player.Strike(Key.Escape);
            Player.Wait(0.5f);
        }

        Loop.StepUntil(() => Scene.First<PassScrollerView>() is not { Shown: true }, what: "the pass to close");
    }

    [Fact]
    public void A_group_is_bought_once_and_then_its_cells_can_be_claimed()
    {
        BeginWithPasses();
        Give(Assets.Items.Cash, 100_000);
        OpenGroupedPass(points: 5);
        var cash = Owned("Cash");
        var dice = Owned("Dice");

        // The button is kept, and a cell of the same group in another row is pressed right after
        // it. Two presses before the purchase is through must cost the price only once.
        var unlock = Cell(0, 1).SelectButton;
        unlock.Press();
        Cell(1, 1).SelectButton.Press();
        Player.WaitFor("The whole pass is yours this season.");
        Player.Tap(Cell(0, 1).ClaimButton);
        // A second press on the same cell must not pay again: 15 dice are expected, not 30.
        Cell(0, 1).ClaimButton.Press();
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");

        Assert.Equal(cash - Assets.Passes.ExplorerGroupProduct.Create().Price.Amount, Owned("Cash"));
        Assert.Equal(dice + 15, Owned("Dice"));
        // Dice are held back from the display while they fly. Leaving the page early has to
        // release them too.
        Assert.False(Wallet.Economy.IsHeldBack(Assets.Items.Dice));
    }

    [Fact]
    public void Whoever_clicks_on_after_buying_a_group_does_not_buy_the_next()
    {
        BeginWithPasses();
        Give(Assets.Items.Cash, 100_000);
        var groups = Explorer.PassTierGroups;
        // Adds a second group at the same price, which she could well afford, so only the screen
        // itself can keep the further clicks from buying it.
        groups.Add(new() { GroupName = "Next", UnlockPrice = groups[1].UnlockPrice, TierRewardsList = [] });
        OpenGroupedPass(points: 5);

        // Fifteen taps a tenth of a second apart go on during the purchase and after it.
        for (var click = 0; click < 15; click++)
        {
            Player.Tap(Grouped.UpgradeButton);
            Player.Wait(0.1f);
        }

        Assert.True(Explorer.IsGroupUnlocked(groups[1].GroupName));
        Assert.False(Explorer.IsGroupUnlocked("Next"));
    }

    [Fact]
    public void A_group_that_is_too_dear_says_so_and_stays_shut()
    {
        BeginWithPasses();
        // She is given no cash here, so the price of the group is out of reach.
        OpenGroupedPass(points: 5);

        Player.Tap(Grouped.UpgradeButton);
        Player.WaitFor(Terms.Get("CannotAfford/Title"));

        Assert.False(Explorer.IsGroupUnlocked("Explorer"));

        // A new start under the open pass ends it quietly.
        SaveAndBegin();
        Player.WaitFor("Roll");
    }

    [Fact]
    public void The_list_opens_on_what_waits_and_the_season_ends_when_nothing_does()
    {
        BeginWithPasses();
        Explorer.UnlockGroup("Explorer");
        // Claims every cell but the first group's in row 9. With all points given, the list has to
        // open there, or the tap on "Claim" further down would find nothing.
        foreach (var cell in Explorer.Rows.SelectMany(row => row.Cells).Where(cell => cell is not { RowIndex: 9, GroupIndex: 0 }))
            Explorer.SetClaimed(cell.RowIndex, cell.GroupId);
        OpenGroupedPass(Explorer.MaxAmount());
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        // One reward still waits, so leaving the pass does not end its season.
        Assert.True(Assets.Events.EventFeatureController.IsFeatureActive(Explorer.TypeName));

        OpenGroupedPass(points: 0);
        Player.Tap("Claim");
        Player.Strike(Key.Escape);
        Player.Wait(2);

        Assert.DoesNotContain(Assets.Events.EventFeatureController.GetActiveFeatures(), it => it.TypeName == Explorer.TypeName);
    }

    /// A finished pass ends its season when she leaves it, but not when the game closes: all is saved by then, and the next start would tell of that end.
    [Fact]
    public void Who_leaves_the_game_from_a_finished_pass_finds_it_as_it_was()
    {
        BeginWithPasses();
        // Everything is bought and claimed, which is the state in which leaving the pass would end
        // its season.
        Explorer.UnlockGroup("Explorer");
        foreach (var cell in Explorer.Rows.SelectMany(row => row.Cells))
            Explorer.SetClaimed(cell.RowIndex, cell.GroupId);
        OpenGroupedPass(Explorer.MaxAmount());

        App.Quit();
        Loop.StepUntil(() => App.Over);
        Begin();

        Player.WaitFor("Roll");
        Assert.False(Explorer.IsCollectQueued());
    }

    static void Give(IItemFactory type, int amount) => Wallet.Economy.AddItem(type.Create(amount));

    /// <summary>
    /// Finds the view by way of the pass's own cell. Only a cell that has a view at that moment can
    /// be asked for.
    /// </summary>
    static PassTierGroupView Cell(int row, int group) => Grouped.TierScroller.GetActiveItemView(Explorer.Rows[row].Cells[group])!;

    /// <summary>
    /// The season has to be active already, as Single throws otherwise. Points are given before the
    /// controller is set up, so that the screen opens with them, and 0 leaves the wallet alone. The
    /// push is not awaited, so callers must wait for the screen themselves.
    /// </summary>
    static void Open(SeasonPass pass, int points)
    {
        var season = Assets.Events.EventFeatureController.GetActiveFeatures().Single(it => it.TypeName == pass.TypeName);
        if (points > 0)
            Give(pass, points);
        ((IGameEventPopupController)pass.GetViewController()).Init(season);
        Stack.Push((IViewController)pass.GetViewController()).Forget();
    }

    /// <summary>
    /// The requirements are lifted first and the features updated last, because only that update
    /// lets the passes' seasons begin. The preference marks the grouped pass's introduction as
    /// seen, so that it does not get in the way.
    /// </summary>
    void BeginWithPasses()
    {
        BeginAtHome();
        Travel.UnlockRequirementItemConfig = null;
        Explorer.UnlockRequirementItemConfig = null;
        Preferences.Player.Set("OnboardingSeen_PassId-" + Explorer.ContentId, 1);
        Assets.Events.EventFeatureController.UpdateAndTrigger();
    }

    void OpenTravelPass(int points)
    {
        // Lifted again here, because a test may have begun the game anew since BeginWithPasses.
        Travel.UnlockRequirementItemConfig = null;
        Open(Travel, points);
        // One of these two texts stands on every open pass, the second when all tiers are
        // complete. The seconds after it let the opening animation end.
        Player.WaitFor(text => text is "Next reward" or "Every goal reached");
        Player.Wait(3);
    }

    void OpenGroupedPass(int points)
    {
        Open(Explorer, points);
        Player.WaitFor(text => text is "Next reward" or "Every goal reached");
        Player.Wait(1);
    }
}

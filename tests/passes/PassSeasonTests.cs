using Tests.Events;
using Wendlow;

namespace Tests.Passes;

/// Seasons in the whole game, and the ways to them.
public sealed class PassSeasonTests : EventGame<SeasonPass>
{
    private protected override bool MeetsPasses => true;

    static PassAssets Passes => BoardController.Assets.Passes;

    static (int Travel, int Explorer) Points => (Owned("PassEventContent"), Owned("ExplorerPass"));

    static bool SeesCash => BoardController.Assets.Home.CurrencyHUD.CounterOf(Items.Cash) is { Shown: true };

    [Fact]
    public void After_the_end_of_a_season_a_click_on_the_pass_opens_it_once()
    {
        BeginWithPasses();
        GoTo(OlvixApi.AssumedBackendTime.AddDays(30));
        Player.WaitFor("Roll");
        Player.Wait(1);
        Scene.First<PassHUDButtonItemView>()!.Button.Press();
        Player.Wait(3);
        Assert.NotSame(HomeScreen, TopScreen);
        Player.Strike(Key.Escape);
        Player.Wait(3);
        Assert.Same(HomeScreen, TopScreen);
    }

    [Fact]
    public void Points_outlast_a_restart_and_go_once_with_their_season()
    {
        BeginWithPasses();
        SetBalance(Passes.TravelPass, 20);
        SetBalance(Passes.ExplorerPass, 9);
        SetBalance(Items.GoldPass, 1);
        Restart();
        Assert.Equal((20, 9), Points);

        GoTo(OlvixApi.AssumedBackendTime.AddDays(30));
        SaveAndBegin();
        foreach (var title in new[] { "Travel Pass", "Explorer Pass" })
        {
            Player.WaitFor("Season 1 is over");
            Player.WaitFor(title);
            Player.Wait(1);
            Player.Strike(Key.Escape);
            Player.Wait(1);
        }
        Assert.Equal((0, 0), Points);
        Assert.Equal((2, 0, 60), (WendlowUserDataManager.PassId, Owned("GoldPass"), Items.Dice.MaxAmount));

        SetBalance(Passes.TravelPass, 3);
        Restart();
        Assert.Equal((3, 0), Points);
        Assert.Null(Scene.First<PassExpireView>());
    }

    [Fact]
    public void The_popup_of_an_ended_season_leads_to_the_next()
    {
        BeginWithPasses();
        GoTo(OlvixApi.AssumedBackendTime.AddDays(30));
        SaveAndBegin();
        Player.WaitFor("Season 1 is over");
        Player.Tap("Carry on");
        Player.WaitFor("Travel Pass 2");
        Player.Wait(1);
        Assert.True(SeesCash);
    }

    [Fact]
    public void A_newcomer_sees_no_pass_and_hears_of_no_season()
    {
        BeginAtHome();
        GoTo(OlvixApi.AssumedBackendTime.AddDays(30));
        Restart();
        Assert.False(Passes.TravelPass.IsCollectQueued() || Passes.ExplorerPass.IsCollectQueued());
        Assert.False(Scene.First<PassHUDButtonItemView>()?.Shown == true);
    }

    [Fact]
    public void The_buttons_tell_what_waits_and_lead_through_the_list_to_a_pass()
    {
        BeginWithPasses();
        SetBalance(Passes.TravelPass, 12);
        SetBalance(Passes.ExplorerPass, 15);
        Restart();
        var travel = Scene.First<PassHUDButtonItemView>()!;
        var all = Scene.First<PassesHUDButtonItemView>()!;
        // The travel pass has one reward for her and half of the next tier, the explorer pass two rewards.
        Assert.Equal(("!", "3"), (travel.Button.Badge.Text, all.Button.Badge.Text));
        // So they are in view also while the other buttons are folded away.
        Assert.True(travel.Calls && all.Calls);
        Assert.Equal(0.5, travel.Fill, 0.01);

        TapAtEdge(all);
        Player.WaitFor("4/8");
        Player.Tap("Upcoming");
        Player.WaitFor("Season 2");
        Player.Tap("Active");
        Player.Tap(Scene.First<PassesView>()!.PassItemViewPool.GetItemViews()[0].Button);
        Player.WaitFor("Travel Pass 1");
        Player.Wait(3);
        Assert.True(SeesCash);
        Player.Tap(Scene.First<PassView>()!.InfoButton);
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Player.Wait(1);
        Assert.True(SeesCash);
        Player.Strike(Key.Escape);
        Player.Wait(1);
        Assert.Same(HomeScreen, Top);
        Assert.Equal("", travel.Button.Badge.Text);

        Player.Tap(travel.Button);
        Player.WaitFor("Travel Pass 1");
        Assert.False(travel.ShouldShowNotification());
        Player.Wait(3);
        Player.Tap("Claim");
        Player.Wait(3);
        Assert.Equal("2", all.Button.Badge.Text);
    }

    [Fact]
    public void A_right_answer_earns_a_compass_and_help_lays_a_token_beside_the_local()
    {
        BeginWithPasses();
        Roll(BoardController.GetAmountToMoveForTileWithType(BoardGameTileType.Question));
        AnswerRight();
        RoundOver();
        Assert.Equal(1, Points.Explorer);

        SetBalance(Items.Cash, 500);
        Player.Tap("City");
        Player.Wait(2);
        Player.Tap(HomeScreen.LocalsTab.GetCheapestUpgradeBuyButtonItemView()!.Find<Button>()!);
        Player.Wait(8);
        Player.Tap("Board");
        Loop.StepUntil(() => WendlowUserDataManager.CurrentJourney.LocalsEventTokens!.Sum() == 1, what: "the token");
    }

    [Theory]
    [InlineData(0, 65)]
    [InlineData(6, 65)]
    [InlineData(6, 50)]
    public void With_a_pass_dice_grow_above_the_plain_limit_while_the_game_is_closed(int seasonEnds, int dice)
    {
        BeginAtHome();
        SetBalance(Items.GoldPass, 1);
        SetBalance(Items.Dice, dice);
        if (seasonEnds > 0)
            WendlowUserDataManager.PurchasedPassExpiresAt = OlvixApi.AssumedBackendTime.AddHours(seasonEnds).ToUnixTimestamp();
        LetPass(TimeSpan.FromHours(8));
        SaveAndBegin();
        Player.WaitFor("Roll");
        Assert.Equal(80, Owned("Dice"));
        Changes.RemoveAll(change => change.Name == "Dice");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Dice_spent_after_the_end_of_a_pass_do_not_come_back_at_the_next_start(bool pass)
    {
        BeginAtHome();
        if (pass)
        {
            SetBalance(Items.GoldPass, 1);
            WendlowUserDataManager.PurchasedPassExpiresAt = OlvixApi.AssumedBackendTime.AddHours(1).ToUnixTimestamp();
        }
        GoTo(OlvixApi.AssumedBackendTime.AddHours(6));
        Player.Wait(3);
        Wallet.Economy.RemoveItem(Items.Dice.Create(Owned("Dice") - 10));
        SaveAndBegin();
        Player.WaitFor("Roll");
        Changes.RemoveAll(change => change.Name == "Dice");
        Assert.Equal(10, Owned("Dice"));
    }

    [Fact]
    public void A_pass_whose_season_is_over_does_not_stay_open()
    {
        BeginWithPasses();
        var season = HomeScreen.EventFeatureController.GetActiveFeatures().Single(it => it.TypeName == Passes.ExplorerPass.TypeName);
        GoTo(OlvixApi.AssumedBackendTime.AddDays(14).AddMinutes(5));
        Passes.GroupedPassScreen.Init(season);
        var open = Stack.Push(Passes.GroupedPassScreen);
        Loop.StepUntil(() => open.IsCompleted, 20, "the end of the pass");
    }

    [Fact]
    public void A_pass_leaves_the_open_list_with_its_season()
    {
        BeginWithPasses();
        TapAtEdge(Scene.First<PassesHUDButtonItemView>()!);
        Player.WaitFor("Explorer Pass");
        GoTo(OlvixApi.AssumedBackendTime.AddDays(14).AddMinutes(5));
        Loop.StepUntil(() => !Player.Sees("Explorer Pass"), 20, "the end of its season");
        Assert.True(Player.Sees("Travel Pass"));
    }

    [Fact]
    public void A_pass_leaves_the_open_shop_with_its_season()
    {
        BeginWithPasses();
        Player.Tap("Shop");
        Loop.StepUntil(() => Banners().Count == 2, what: "both passes");
        GoTo(OlvixApi.AssumedBackendTime.AddDays(14).AddMinutes(5));
        Loop.StepUntil(() => Banners().Count == 1, 20, "the end of its season");

        static IReadOnlyCollection<PassBannerItemView> Banners() => [.. Scene.First<PassesHUDView>()?.PassItemCells.GetItemViews() ?? []];
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pass_in_the_open_shop_or_list_tells_of_the_next_season_after_a_night_of_sleep(bool inShop)
    {
        BeginWithPasses();
        if (inShop)
            Player.Tap("Shop");
        else
            TapAtEdge(Scene.First<PassesHUDButtonItemView>()!);
        Loop.StepUntil(() => Seasons().Count() == 2, what: "both passes");
        Assert.DoesNotContain("Season 2", Seasons());
        GoTo(OlvixApi.AssumedBackendTime.AddDays(15));
        Loop.StepUntil(() => Seasons().Contains("Season 2"), 20, "the next season");

        static IEnumerable<string> Seasons() =>
            Scene.First<PassBannerItemView>()?.Parent!.FindAll<Label>().Select(it => it.Text).Where(it => it.StartsWith("Season ")) ?? [];
    }

    void BeginWithPasses()
    {
        BeginAtHome();
        // To this very moment: only so that the day's offers count as seen, which would come before the passes.
        GoTo(OlvixApi.AssumedBackendTime);
        ClaimLevels();
        // Enough for the levels that unlock both passes.
        EarnPoints(2000);
        Restart();
    }

    void Restart()
    {
        SaveAndBegin();
        Player.WaitFor("Roll");
        Player.Wait(3);
    }
}

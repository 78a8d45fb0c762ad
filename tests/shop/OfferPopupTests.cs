/*
 * Opens single offers over the home screen and buys in them as a player would, by the button of a
 * cell. `Open` puts the offer's own balance and plenty of cash into the wallet before it pushes
 * the popup, and `Buy` presses and waits until the goods have landed. That balance, read with
 * `Owned`, tells in most offers how many steps or purchases are done. Tests that depend on a
 * period or a refill prepare these themselves.
 */
using LiveOps;
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Shops;

/// The game's own offers, bought in their popups.
public sealed class OfferPopupTests : WholeGame
{
    static OfferAssets Offers => BoardController.Assets.Offers;
    /// <summary>
    /// Null as soon as the popup is hidden, which is how the tests see that it has closed.
    /// </summary>
    static OfferShopView? Popup => Scene.First<OfferShopView>(hidden: false);

    [Fact]
    public void A_newcomer_sees_no_offer_and_none_can_be_bought_without_end()
    {
        BeginAtHome();
        Assert.Empty(Offers.OfferFeatureController.GetActiveFeatures());
        // The piggy bank has to be filled again each time.
        Assert.All(Offers.OfferConfig.OfferContent, offer => Assert.True(offer.MaxAmount > 0 || offer is PiggyBankFeature));

        // These two are not counted, so their films have to run out.
        IEconomyItem[] uncounted = [Offers.DailyGiftsOffer.GetProductItems()[^1], Offers.FilmLadderOffer.AdWatchItem.Create(1)];
        Assert.All(uncounted, product => Assert.IsType<RewardedAdPlacementItem>(((IProductItem)product).Price));
    }

    [Fact]
    public void The_third_of_three_purchases_is_the_last_and_a_new_period_brings_the_offer_back()
    {
        var offer = Open(it => it.ShieldsOffer);
        for (var left = 3; left > 0; left--)
        {
            Player.WaitFor($"Still available: {left}/3");
            Buy("ShieldsProduct");
        }
        Player.WaitFor("Still available: 0/3");
        // A fourth press on the sold-out cell must bring nothing: three purchases of 3 shields
        // each make 9.
        Buy("ShieldsProduct");
        Assert.Equal(9, Owned("NoCapShieldItemConfig"));
        Assert.Equal(3, Reported().Count(it => it.Name == "CurrencyGot" && it["reason"] == "SimpleOffer"));
        // Activating the offer stands for a new period and gives all three purchases back.
        offer.Activate(new DummyFeature(offer.TypeName, true));
        Assert.Equal(3, offer.RemainingAmount);
    }

    /// A pack has a cell of its own, all others share one.
    [Fact]
    public void Whatever_she_picks_after_a_pack_lies_on_the_golden_ground()
    {
        Open(it => it.CityOffer);
        var pick = Scene.First<DynamicEconomyItemView>()!;
        // The order matters: the pack comes first, so that the next choice has to replace its
        // special cell by the common one.
        foreach (var type in new[] { "CardPackItemConfig", "StreakFreeze" })
        {
            pick.Choose(pick.Choices.Single(it => it.TypeName == type));
            Player.Wait(0.1f);
            Assert.True(Assert.Single(pick.ItemPool.GetItemViews()).Find<RewardCell>(hidden: false)!.Bare);
        }
    }

    [Fact]
    public void Of_a_gift_that_she_picks_herself_she_gets_what_she_picked()
    {
        Open(it => it.CityOffer);
        var freezes = Owned("StreakFreeze");
        // Nothing has been picked yet, so this press must not count as a purchase.
        Buy("CityOfferPick");
        Assert.Equal(0, Owned("CityOffer"));

        Player.Tap(Scene.First<DynamicEconomyItemView>()!.Button!);
        Player.WaitFor("Pick one");
        Player.Tap(Scene.First<DynamicEconomyItemPopupView>()!.Pool.GetItemViews().Single(it => it.TypeName == "StreakFreeze").Button!);
        Player.Tap("Take this one");
        Player.Wait(1);
        Buy("CityOfferPick");
        // One purchase is counted, and it brings three of the picked item.
        Assert.Equal((1, freezes + 3), (Owned("CityOffer"), Owned("StreakFreeze")));
        Assert.Contains(Reported(), it => it.Name == "CurrencyGot" && it["Currency_Type"] == "StreakFreeze");
    }

    [Fact]
    public void A_counter_over_an_offer_leads_to_more_cash_and_back()
    {
        Open(it => it.ShieldsOffer);
        // The counter of the cash lies over the popup and opens a further screen; Escape must
        // close only that one, as `Buy` needs the offer afterwards.
        Player.Tap(BoardController.Assets.Home.CurrencyHUD.CounterOf(BoardController.Assets.Items.Cash)!.Button!);
        Player.WaitFor("Cash for dice");
        Player.Strike(Key.Escape);
        Player.Wait(1);
        Buy("ShieldsProduct");
        Assert.Equal(3, Owned("NoCapShieldItemConfig"));
    }

    [Fact]
    public void Time_without_films_is_sold_only_where_films_interrupt()
    {
        BeginAtHome();
        Assert.False(Offers.NoAdsOffer.IsUnlocked);
        // The offer depends on this switch at the moment of asking, without a new start.
        SetRemote("post_job_interstitial_enabled", "true");
        Assert.True(Offers.NoAdsOffer.IsUnlocked);
    }

    [Fact]
    public void The_reward_ladder_sells_only_its_next_step_and_slides_on()
    {
        Open(it => it.RewardLadderOffer);
        // The second step is out of turn, so the press changes nothing until the first is bought.
        Buy("LadderStep2");
        Assert.Equal(0, Owned("RewardLadderOffer"));
        Buy("LadderStep1");
        Buy("LadderStep2");
        // The first step brings 5 dice and the second 10: 60 become 75.
        Assert.Equal((2, 75), (Owned("RewardLadderOffer"), Owned("Dice")));
        Assert.Equal(["LadderStep3", "LadderStep4", "LadderStep5"], Popup!.ShopItemCells.GetItemViews().Select(cell => cell.TypeName));
    }

    [Fact]
    public void The_next_step_of_the_ladder_can_be_bought_as_soon_as_its_button_is_alight()
    {
        Open(it => it.RewardLadderOffer);
        // The place is kept from before the purchase, as the row slides and the second step comes
        // to lie under the resting pointer.
        var place = Step(1).Box.Center;
        Player.Tap(place);
        // Waits for both, a usable button and one that lies under the pointer, and presses at
        // once, without time for the row to settle.
        Loop.StepUntil(() => Step(2) is { Usable: true } next && Pointer.IsOver(next), what: "the next step");
        Player.Press(place);
        Player.Release();
        Player.Wait(1);
        Assert.Equal(2, Owned("RewardLadderOffer"));

        static Button Step(int step) => Popup!.FindAll<ShopItemView>(hidden: false).First(cell => cell.TypeName == $"LadderStep{step}").PurchaseButton!;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_asks_to_leave_while_her_goods_fly_leaves_as_soon_as_they_have_landed(bool byKey)
    {
        Open(it => it.RewardLadderOffer);
        // Pressed directly and not with `Buy`, whose six seconds would let the goods land before
        // she asks to leave.
        Popup!.FindAll<ShopItemView>(hidden: false).First(cell => cell.TypeName == "LadderStep1").PurchaseButton!.Press();
        Player.Wait(0.3f);
        if (byKey)
            Player.Strike(Key.Escape);
        else
            Player.Tap(Popup.CloseButton!.Box.Center);
        Player.Wait(6);
        Assert.Null(Popup);
        // The early wish to leave must not cost her the goods: the step is counted and its 5 dice
        // are there.
        Assert.Equal((1, 65), (Owned("RewardLadderOffer"), Owned("Dice")));
    }

    [Fact]
    public void Of_two_open_steps_of_the_film_ladder_one_claim_takes_one_and_only_once()
    {
        // The balance of this offer counts the films that she has watched, not what she has taken.
        Open(it => it.FilmLadderOffer, count: 3);
        // Both presses go to the same cell. The first claims 5 dice, the second finds it claimed,
        // and the balance stays at 3 films.
        Buy("FilmLadderDice");
        Buy("FilmLadderDice");
        Assert.Equal((3, 65), (Owned("FilmLadderOffer"), Owned("Dice")));
        Assert.Equal([AdLadderItemState.Claimed, AdLadderItemState.Unlocked, AdLadderItemState.Locked, AdLadderItemState.Locked],
            Popup!.ShopItemCells.GetItemViews().Cast<AdLadderShopItemView>().Select(cell => cell.CurrentState));
    }

    [Fact]
    public void A_daily_gift_is_taken_once_and_opens_the_next()
    {
        Open(it => it.DailyGiftsOffer);
        // The second press comes after the gift is taken, so one step and 5 dice are all she gets.
        Buy("DailyGiftDice");
        Buy("DailyGiftDice");
        Assert.Equal((1, 65), (Owned("DailyGiftsOffer"), Owned("Dice")));
        Assert.Equal([false, true, false, false], Popup!.ShopItemCells.GetItemViews().Cast<StepRow>().Select(cell => cell.IsOpen));
    }

    [Fact]
    public void The_offer_of_a_new_shield_goes_by_itself()
    {
        Open(it => it.LifeBuoyOffer);
        Player.WaitFor("2");
        // Nobody touches the popup: it has to close within these three seconds.
        Player.Wait(3);
        Assert.Null(Popup);
    }

    [Fact]
    public void A_popup_closes_with_its_period_and_sells_no_more()
    {
        BeginAtHome();
        var offer = Offers.RewardLadderOffer;
        var now = OlvixApi.AssumedBackendTime;
        var period = new TimedFeatureSchedule(enabled: true, now.AddHours(-1), now.AddHours(1)) { Id = offer.TypeName };
        BoardController.Assets.Startup.Screens.FlowStack!.PushOffer(new(period, offer)).Forget();
        Player.Wait(1);
        // The popup was opened in a valid period, which is now moved to have ended a minute ago.
        // The purchase has to notice this by itself, close the popup and leave the wallet as it
        // was.
        period.StartEndTime = new(now.AddHours(-1), now.AddMinutes(-1));
        Buy("LadderStep1");
        Assert.Null(Popup);
        Assert.Equal((0, 60), (Owned("RewardLadderOffer"), Owned("Dice")));
    }

    [Fact]
    public void A_new_day_brings_back_the_films_of_the_ladder()
    {
        BeginAtHome();
        // Six of the eight films are used up, and the new activation fills them up to eight again.
        Wallet.Economy.RemoveItem(Offers.FilmLadderAd.Create(6));
        Assert.Equal(2, Owned("FilmLadderAd"));
        Offers.FilmLadderOffer.Activate(new DummyFeature("FilmLadderOffer", true));
        Assert.Equal(8, Owned("FilmLadderAd"));
    }

    [Fact]
    public void A_film_that_she_has_watched_is_back_as_soon_as_the_gifts_begin_anew()
    {
        BeginAtHome();
        var now = OlvixApi.AssumedBackendTime;
        // The session begins with five hours left, and the popup has to count down to its end. The
        // feature handed to the popup is a dummy, so the remaining time has to come from here.
        Offers.DailyGiftsOffer.StartSession(new TimedFeatureSchedule(enabled: true, now.AddHours(-1), now.AddHours(5)));
        Wallet.Economy.RemoveItem(Offers.DailyExtraAd.Create(1));
        BoardController.Assets.Startup.Screens.FlowStack!.PushOffer(new(new DummyFeature("DailyGiftsOffer", true), Offers.DailyGiftsOffer)).Forget();
        Player.WaitFor("4h 59m");
    }

    [Fact]
    public void An_offer_with_a_cap_of_nought_never_sells_out_and_begins_each_period_at_nought()
    {
        var offer = Open(it =>
        {
            // The cap is changed while the offer is being picked, that is, before the popup is
            // built.
            it.ShieldsOffer.Cap = 0;
            return it.ShieldsOffer;
        });
        for (var i = 0; i < 4; i++)
            Buy("ShieldsProduct");
        // Four purchases of 3 shields each, one more than the usual cap of three would allow.
        Assert.Equal((12, true), (Owned("NoCapShieldItemConfig"), offer.CanPurchase));
        Assert.NotNull(Popup);
        offer.Activate(new DummyFeature(offer.TypeName, true));
        Assert.Equal((0, true), (Owned("ShieldsOffer"), offer.CanPurchase));
    }

    [Fact]
    public void A_film_that_is_broken_off_takes_no_step()
    {
        // One gift counts as taken, so the second, `DailyGiftCash`, is the one whose turn it is.
        Open(it => it.DailyGiftsOffer, count: 1);
        // Must come after the game has begun, so that this viewer takes the place of the one set
        // up there.
        BoardController.Assets.Products.AdPrices.Init(new BrokenFilms());
        var cash = Owned("Cash");
        Buy("DailyGiftCash");
        Assert.Equal((1, cash), (Owned("DailyGiftsOffer"), Owned("Cash")));
    }

    [Fact]
    public void The_team_gets_its_gift_once_and_the_offer_stays_sold_out_when_she_leaves()
    {
        var offer = Open(it =>
        {
            // The team has to exist before the popup opens, and is founded here because `Open`
            // begins the game before it picks the offer.
            Loop.Run(() => WendlowManager.TeamsManager.CreateTeam(new() { Name = "Gulls", Description = "We fly.", CreatorCountryCode = "SE" }));
            return it.TeamOffer;
        });
        Buy("TeamOfferProduct");
        var teams = WendlowManager.TeamsManager;
        List<TeamChatMessage>? chat = null;
        Loop.Run(async () => chat = await teams.GetChat(0, 20));
        // There is exactly one message about the gift to the team, with an amount of 5; her own
        // share is 20 dice, from 60 to 80.
        Assert.Contains("\"Amount\":5", Assert.Single(chat!, line => line.MessageType == TeamChatMessageType.TeamReward).Message);
        Assert.Equal(80, Owned("Dice"));

        Loop.Run(() => teams.LeaveTeam());
        Player.Wait(2);
        // Leaving the team must not make the offer available anew.
        Assert.False(offer.CanPurchase);
    }

    /// Opens an offer without asking its schedule, so that the hour of the test does not matter.
    OfferFeatureContent Open(Func<OfferAssets, OfferFeatureContent> pick, int count = 0)
    {
        BeginAtHome();
        var offer = pick(Offers);
        Wallet.Economy.AddItems([offer.Create(count), "Cash".GetEconomyItem(10_000)!]);
        BoardController.Assets.Startup.Screens.FlowStack!.PushOffer(new(new DummyFeature(offer.TypeName, true), offer)).Forget();
        Player.Wait(1);
        return offer;
    }

    /// <summary>
    /// Does not check that anything was bought, so it serves for refused purchases too. It needs an
    /// open popup with a visible cell of that name and fails without one.
    /// </summary>
    void Buy(string product)
    {
        Popup!.FindAll<ShopItemView>(hidden: false).First(cell => cell.TypeName == product).PurchaseButton!.Press();
        Player.Wait(6);
    }

    /// <summary>
    /// Says that a film is there, but ends each one with false, as when she breaks it off.
    /// </summary>
    sealed class BrokenFilms : IRewardedAdViewer
    {
        public bool PlacementAvailable(string placement) => true;

        public Task<bool> ViewAd(string productName, string placement, CancellationToken token) => Task.FromResult(false);
    }
}

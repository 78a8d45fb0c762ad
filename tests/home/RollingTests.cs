using LiveOps;
using Wendlow;

namespace Tests.Home;

/// The roll button, what a throw costs, and what comes when the dice are gone.
public sealed class RollingTests : HomeGame
{
    [Fact]
    public void The_multiplier_goes_round_what_the_dice_allow_and_prices_the_throw()
    {
        BeginAtHome();
        Assert.False(Player.Sees("x1"));
        Unlock(Items.DiceMultiplierUnlock);
        SetBalance(Items.Dice, 10);

        // A throw may cost at most two fifths of the dice. With ten of them that is x3, since x4 does not exist.
        foreach (var shown in new[] { "x1", "x2", "x3", "x1" })
        {
            Player.WaitFor(shown);
            Player.Tap(View.MultiplierItemView);
            if (shown == "x3")
                Assert.Contains(View.MultiplierItemView.FindAll<Label>(), it => it.Text == "You can choose x5 with 13 dice or more.");
        }
        Player.WaitFor("x2");
        Roll(QuietThrow);
        Assert.Equal(8, Owned("Dice"));
    }

    [Fact]
    public void Too_few_dice_for_the_multiplier_cost_nothing_and_lower_it()
    {
        BeginAtHome();
        Unlock(Items.DiceMultiplierUnlock);
        WendlowUserDataManager.DiceMultiplierIndex = 3;
        SetBalance(Items.Dice, 4);
        SetBalance(Items.Cash, 0);
        Player.WaitFor("x5");

        Player.Tap("Roll");
        Player.WaitFor("Not enough dice");
        Player.Strike(Key.Escape);
        Player.WaitFor("x1");
        // She can roll on, so nobody sells her anything more.
        Player.Wait(3);
        Assert.Same(HomeScreen, Top);
        Assert.Equal(4, Owned("Dice"));
    }

    [Fact]
    public void An_early_click_is_forgotten_when_a_popup_comes_after_it()
    {
        BeginAtHome();
        Roll(QuietThrow);
        Player.Wait(1.2f);
        Player.Tap("Roll");
        Stack.Push(HomeScreen.Tutorials.HelpingIntroduction).Forget();
        RoundOver();
        Player.Wait(2);
        Assert.Equal(59, Owned("Dice"));
    }

    [Fact]
    public void A_level_that_pays_dice_comes_before_the_dice_are_missed()
    {
        BeginAtHome();
        SetBalance(Items.Dice, 1);
        EarnPoints(1000);
        Roll(QuietThrow);
        var missed = false;
        Loop.StepUntil(() =>
        {
            missed |= Top is OutOfCurrencyViewController;
            return missed || Owned("Dice") > 0;
        }, what: "the level's dice");
        Assert.False(missed);
    }

    [Fact]
    public void Who_is_out_of_dice_with_cash_is_led_to_the_locals()
    {
        BeginAtHome();
        SetRemote("auto_open_locals_min_xp", "0");
        SetBalance(Items.Dice, 0);
        Player.Tap("Roll");
        Player.WaitFor("Not enough dice");
        Player.Strike(Key.Escape);
        DeclineInvitation();
        Loop.StepUntil(() => HomeScreen.CurrentController == HomeScreen.LocalsTab);
    }

    [Theory]
    [InlineData(1280, 720, false)]
    [InlineData(1422, 800, true)]
    [InlineData(2560, 1080, true)]
    [InlineData(540, 960, false)]
    public void Whoever_calmly_clicks_on_without_dice_buys_none(int width, int height, bool offer)
    {
        Loop.Resize(new(width, height));
        BeginAtHome();
        SetBalance(Items.Dice, 0);
        SetBalance(Items.Cash, 10_000);
        if (offer)
            HomeScreen.OfferFeatureController.AddFeatures([new DummyFeature("CityOffer", true)], []);
        // The upper edge is nearest to what the popup sells.
        var roll = View.RollDiceButton.Box;
        for (var i = 0; i < 4; i++)
        {
            Player.Tap(new Vector2(roll.Center.X, roll.Top - 1));
            Player.Wait(1);
            Assert.True(Player.Sees("Not enough dice"));
        }
        Assert.Equal((10_000, 0), (Owned("Cash"), Owned("Dice")));
    }

    /// The price of the offer lies where she clicks.
    [Fact]
    public void Whoever_clicks_on_and_on_in_an_upright_window_buys_no_dice_from_an_offer()
    {
        Loop.Resize(new(540, 960));
        BeginAtHome();
        SetBalance(Items.Dice, 0);
        SetBalance(Items.Cash, 10_000);
        HomeScreen.OfferFeatureController.AddFeatures([new DummyFeature("CityOffer", true)], []);
        var roll = View.RollDiceButton.Box;
        for (var i = 0; i < 20; i++)
        {
            Player.Press(new(roll.Center.X + roll.Width / 4, roll.Center.Y));
            Player.Release();
            Player.Wait(0.3f);
        }
        Assert.True(Player.Sees("Not enough dice"));
        Assert.Equal((10_000, 0), (Owned("Cash"), Owned("Dice")));
    }

    [Fact]
    public void After_the_dice_comes_the_offer_of_the_city_if_she_has_not_topped_up()
    {
        BeginAtHome();
        var offer = BoardController.Assets.Offers.CityOffer;
        HomeScreen.OfferFeatureController.AddFeatures([new DummyFeature(offer.TypeName, true)], [offer]);
        SetBalance(Items.Dice, 0);
        SetBalance(Items.Cash, 10_000);
        Player.Tap("Roll");
        Player.WaitFor("Not enough dice");
        Player.Strike(Key.Escape);
        Player.WaitFor("Sightseeing dice");

        Player.Strike(Key.Escape);
        DeclineInvitation();
        Player.Tap("Roll");
        Player.WaitFor("Not enough dice");
        SetBalance(Items.Dice, 5);
        Player.Strike(Key.Escape);
        Player.Wait(2);
        Assert.Same(HomeScreen, Top);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 3)]
    public void A_held_button_rolls_on_for_who_has_earned_it_until_she_stops(bool earned, int rounds)
    {
        BeginAtHome();
        if (earned)
            Unlock(Items.AutoRollUnlock);
        const int Lap = 32;
        BoardController.QueueDiceRolls([QuietThrow, .. Enumerable.Repeat(Lap, 4)]);
        Player.Press(Player.WaitFor("Roll").Box.Center);
        Player.Wait(1.2f);
        Player.Release();
        if (earned)
        {
            Loop.StepUntil(() => Owned("Dice") == 60 - rounds, limit: 120);
            Player.Tap("Stop");
        }
        RoundOver();
        Player.Wait(2);
        Assert.Equal((60 - rounds, false), (Owned("Dice"), Player.Sees("Stop")));
    }

    [Fact]
    public void Stop_takes_a_click_right_after_the_button_was_held()
    {
        BeginAtHome();
        Unlock(Items.AutoRollUnlock);
        BoardController.QueueDiceRolls([QuietThrow]);
        var place = Player.WaitFor("Roll").Box.Center;
        Player.Press(place);
        Player.WaitFor("Stop");
        Player.Wait(0.3f);
        Player.Release();
        Player.Wait(0.3f);
        Player.Press(place);
        Player.Release();
        Player.Wait(0.2f);
        Assert.False(Player.Sees("Stop"));
    }

    /// The rounds pause for a moment, and the second click of the two finds the roll button again.
    [Fact]
    public void A_double_click_on_Stop_between_two_rounds_begins_no_other()
    {
        BeginAtHome();
        Unlock(Items.AutoRollUnlock);
        SetBalance(Items.Cash, 0);
        const int Lap = 32;
        BoardController.QueueDiceRolls([QuietThrow, .. Enumerable.Repeat(Lap, 4)]);
        var place = Player.WaitFor("Roll").Box.Center;
        Player.Press(place);
        Player.Wait(1.2f);
        Player.Release();
        Loop.StepUntil(() => Owned("Dice") == 58, limit: 60);
        var begun = Loop.Time;
        Loop.StepUntil(() => Owned("Dice") == 57, limit: 60);
        Player.Wait((float)(Loop.Time - begun) - 0.1f);
        Player.Tap(place);
        Player.Wait(0.1f);
        Player.Tap(place);
        Player.Wait(4);
        Assert.Equal(57, Owned("Dice"));
    }
}

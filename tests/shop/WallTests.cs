/*
 * Drives a whole game to check the wall of offers and the top-up shelves. A test starts with
 * BeginAtHome, fills or empties the wallet, and either hands a wall to Open or reaches a shop by
 * tapping as a player would. Open pushes a Host onto the flow stack, whose view serves as the
 * wall's container, and the static Entries and Offers then read the visible items out of that
 * view. Purchases are judged by what Owned reports before and after. The game runs only while Loop
 * or Player steps it, so waits stand between an action and its check.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Shops;

/// The wall of the day and the top-ups, mostly on a screen that holds nothing else.
public sealed class WallTests : WholeGame
{
    /// <summary>
    /// Read anew at each use, because SaveAndBegin starts another run and its assets are the ones
    /// to look at then.
    /// </summary>
    static Assets Assets => BoardController.Assets;
    /// <summary>
    /// Searches the scene at each use, so it needs an open HostView and may give other views after
    /// a restart. Hold an entry in a variable to follow the same one across a purchase.
    /// </summary>
    static List<OfferwallSectionProductItemView> Entries => [.. Scene.First<HostView>()!.FindAll<OfferwallSectionProductItemView>(hidden: false)];
    static string[] Offers => [.. Entries.Select(entry => entry.GetItem().GetOfferId())];

    /// <summary>
    /// Pins exact results: a changed mix would give other numbers for the same seed and name, here
    /// 5166 for -6542 with "ab". The first row's result is the second row's seed, so a negative
    /// seed is covered as well.
    /// </summary>
    [Theory]
    [InlineData(261221, "abc", -6542)]
    [InlineData(-6542, "ab", 5166)]
    public void Stored_seeds_stay_what_they_are(int seed, string name, int mixed) => Assert.Equal(mixed, DaySeed.Mix(seed, name));

    [Fact]
    public void A_claim_pays_once_and_the_wall_stays_over_a_restart_until_midnight()
    {
        // Order matters here: the alert of 9 is read before the wall opens, because opening it
        // brings the count to 0.
        BeginAtHome();
        Assert.Equal((("NEW", true), 9), (Assets.Wall.DailyWall.GetNotificationAlert(), Assets.Wall.DailyWall.GetNotificationCount()));
        Wallet.Economy.AddItem("Cash".GetEconomyItem(50_000));
        Open(Assets.Wall.DailyWall);
        var today = Offers;
        Assert.Equal((9, 0), (today.Length, Assets.Wall.DailyWall.GetNotificationCount()));

        Assert.Equal(3, Reduced());
        // Owning the goods of entry 7 beforehand and buying entry 6 below take the shown SALE
        // chips from three to one.
        Wallet.Economy.AddItem(Entries[7].GetItem().Goods);
        var look = Entries[6];
        var face = look.GetItem().Goods.TypeName;
        // Worked out before the press, since the price leaves the wallet with the purchase.
        var left = Owned("Cash") - look.GetItem().Price.Amount;
        look.Button!.Press();
        Loop.StepUntil(() => look.IsClaimed);
        Assert.Equal((1, left, false), (Owned(face), Owned("Cash"), look.Button.Shown));
        Player.Tap("Collect");
        Player.Wait(3);
        Assert.Equal(1, Reduced());

        // The views held so far belong to the run that ends here. Only the offer ids in today are
        // compared across the restart, and the entries are looked up again.
        SaveAndBegin();
        Player.WaitFor("Roll");
        Open(Assets.Wall.DailyWall);
        Assert.Equal(today, Offers);
        Assert.True(Entries[6].IsClaimed);

        // A day later the open wall must renew itself without being pushed again: its timer runs
        // towards a later end, the offers differ, and the claim on the old sixth index is
        // forgotten.
        DeviceClock.Move(TimeSpan.FromDays(1));
        Player.Wait(2);
        Assert.True(Scene.First<HostView>()!.Find<TimerText>()!.TimeSpan > TimeSpan.Zero);
        Assert.NotEqual(today, Offers);
        Assert.False(WendlowUserDataManager.HasOfferwallClaimed(today[6]));

        // Counts chips that can be seen, as a chip with the text SALE may be there with an alpha
        // of 0.
        static int Reduced() => Entries.SelectMany(entry => entry.FindAll<Chip>(hidden: false)).Count(chip => chip is { Text: "SALE", Alpha: > 0 });
    }

    [Fact]
    public void The_page_of_films_calls_her_only_while_one_can_be_watched()
    {
        BeginAtHome();
        Assert.True(Assets.ShopPages.VideosPage.GetNotificationAlert().Shown);
        // Sets what each film costs to an amount of 0. With no film left to pay for, both the
        // alert and its count must go.
        foreach (var product in Assets.TopUps.FilmPosters.Products)
            Wallet.Economy.UpdateItem(product.Price.ItemType.Create(0));
        Assert.Equal((false, 0), (Assets.ShopPages.VideosPage.GetNotificationAlert().Shown, Assets.ShopPages.VideosPage.GetNotificationCount()));
    }

    [Fact]
    public void An_entry_takes_its_price_and_gives_its_reward_once()
    {
        BeginAtHome();
        Wallet.Economy.AddItem("Cash".GetEconomyItem(50_000));
        var section = Assets.Wall.WallBargains;
        // Cut down to one product before opening, so that the bargain is known and the entry at
        // index 3 is the one bought below.
        section.SectionProducts = [section.SectionProducts[0]];
        Open(Assets.Wall.DailyWall);
        Player.WaitFor("20%\nEXTRA");
        Entries[3].Button!.Press();
        Player.Wait(3);
        // Six dice for 500 cash.
        Assert.Equal((60 + 6, 50_100 - 500, true), (Owned("Dice"), Owned("Cash"), Entries[3].IsClaimed));
    }

    /// <summary>
    /// Needing 199 with room for one shows Small, and needing 200 shows Medium, so the step lies
    /// between them. With room for three, Small is still listed at 200. At 5000 the two largest
    /// fill the shelf.
    /// </summary>
    [Theory]
    [InlineData(0, 2, "Small Medium")]
    [InlineData(200, 3, "Small Medium Large")]
    [InlineData(200, 1, "Medium")]
    [InlineData(199, 1, "Small")]
    [InlineData(5000, 2, "Medium Large")]
    public void Top_ups_prefer_what_would_be_enough(int needed, int count, string shown)
    {
        BeginAtHome();
        Wallet.Economy.SetItemScale("Cash", 1);
        var section = Assets.TopUps.KeepHelpingScreen.Sections.OfType<TopUpShopSectionFragmentViewController>().Last();
        section.ProductCount = count;
        // Product count and needed amount are set before the wall opens, since the entries are
        // read right after loading.
        section.SetMinAmountNeeded(Assets.Items.Cash, needed);
        Open(new() { ViewLoader = new(() => new OfferwallView(countsDown: false)), OfferwallSections = [section] });
        // The type names carry the size, so "SmallCashProduct" is compared as "Small", in the
        // order on screen.
        Assert.Equal(shown, string.Join(" ", Entries.Select(entry => entry.TypeName.Replace("CashProduct", ""))));
    }

    [Fact]
    public void Whoever_clicks_on_and_on_at_a_shelf_buys_once()
    {
        BeginAtHome();
        var section = Assets.TopUps.KeepHelpingScreen.Sections.OfType<TopUpShopSectionFragmentViewController>().Last();
        Open(new() { ViewLoader = new(() => new OfferwallView(countsDown: false)), OfferwallSections = [section] });
        var dice = Owned("Dice");
        // This shelf is paid in dice, which is why the dice tell how often it sold.
        var price = Entries[0].GetItem()!.Price.Amount;
        Player.Wait(1);
        // Twelve taps, 0.3 seconds apart, go to the place of the button and not to the button
        // itself, as an impatient finger would. They must cost the price once.
        for (var i = 0; i < 12; i++)
        {
            Player.Tap(Entries[0].Button!.Box.Center);
            Player.Wait(0.3f);
        }
        Assert.Equal(dice - price, Owned("Dice"));

        // After a full second without taps the shelf sells again, so the guard holds back a run of
        // taps and not a second purchase.
        Player.Wait(1);
        Player.Tap(Entries[0].Button!);
        Player.Wait(1);
        Assert.Equal(dice - 2 * price, Owned("Dice"));
    }

    [Fact]
    public void Who_is_out_of_dice_buys_some_and_rolls_on()
    {
        BeginAtHome();
        // Takes all 60 dice of the start, so the next tap on Roll leads to the offer of dice
        // instead of a throw.
        Wallet.Economy.RemoveItem("Dice".GetEconomyItem(60)!);
        Player.Tap("Roll");
        // The cash of the start does not reach 1,000, so this tap ends in a message that OK
        // closes.
        Player.Tap("1,000");
        Player.Tap("OK");
        Player.Wait(1);
        // Tops the cash up to exactly 1001: with 100 owned it adds 901. The purchase then leaves 1
        // cash and brings 10 dice.
        Wallet.Economy.AddItem("Cash".GetEconomyItem(1001 - Owned("Surplus_Cash")));
        Player.Tap("1,000");
        Player.WaitFor("Roll");
        Assert.Equal((10, 1), (Owned("Dice"), Owned("Surplus_Cash")));
        Player.Wait(1);
        // A queued throw may be longer than a die's. This one ends where nothing is asked.
        Roll(16);
        // The throw costs one of the ten dice, which proves that rolling works again after the
        // purchase.
        Loop.StepUntil(() => Owned("Dice") == 9);
    }

    [Fact]
    public void Who_is_out_of_dice_and_cash_taps_her_cash_for_more()
    {
        BeginAtHome();
        Wallet.Economy.RemoveItem("Dice".GetEconomyItem(60)!);
        Player.Tap("Roll");
        Player.WaitFor("Not enough dice");
        Player.Wait(1);
        Player.Tap(Scene.First<CurrencyHUDView>()!.CurrencyItemPool.GetItemViews()[0]);
        Player.WaitFor("More cash");
        // Each Escape closes just the topmost screen: first the cash shelf, then the one for dice,
        // and then the board is back.
        Player.Strike(Key.Escape);
        Player.WaitFor("Not enough dice");
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Assert.True(Scene.First<PlayerHUDView>()!.Shown);
    }

    [Fact]
    public void Who_is_out_of_dice_finds_the_offer_that_brings_some()
    {
        BeginAtHome();
        // The offer must be known before Roll is tapped, since the screen for missing dice is
        // built after that.
        Assets.Offers.OfferFeatureController.AddFeatures([new LiveOps.DummyFeature("CityOffer", true)], []);
        Wallet.Economy.RemoveItem("Dice".GetEconomyItem(60)!);
        Wallet.Economy.AddItem("Cash".GetEconomyItem(10_000));
        Player.Tap("Roll");
        Player.WaitFor("Cheaper than usual.");
        Scene.First<CityBannerOfferItemView>(hidden: false)!.PurchaseButton!.Press();
        Player.WaitFor("Roll");
        Assert.Equal((20, 1), (Owned("Dice"), Owned("CityOffer")));
    }

    Host Open(OfferwallFragmentViewController wall)
    {
        // The host gets a loader of its own with an empty view, so a wall can be shown without the
        // shop around it.
        var host = new Host(wall) { ViewLoader = ViewLoader.Template(() => new HostView()) };
        // Drops a view the wall's loader may still hold, so the wall is loaded into this host's
        // container.
        wall.ViewLoader.Unload();
        // The push is not awaited, because it goes on only while the loop steps. The wait below
        // gives it half a second, and the entries are ready when Open returns.
        Scene.First<FlowMain>()!.FlowStackHandle.FlowStack!.Push(host).Forget();
        Player.Wait(0.5f);
        return host;
    }

    /// <summary>
    /// Has no content of its own. Its type is what Entries searches for.
    /// </summary>
    sealed class HostView : View;

    sealed class Host(OfferwallFragmentViewController wall) : ManagedViewController<HostView>
    {
        public OfferwallFragmentViewController Wall => wall;

        /// <summary>
        /// The wall has to know its container before InternalPush loads it, or its items would not
        /// be found below HostView.
        /// </summary>
        public override void InitView(HostView view) => wall.SetContainer(view);

        public override async Task InternalPush(FlowStack stack, HostView view, CancellationToken token)
        {
            // Load comes before Activate, and the wall's actions run last, when it is ready to be
            // used. One token cancels all three.
            await wall.Load(stack, token);
            await wall.Activate(token);
            await RunActions(actions => wall.AddActions(stack, this, actions, token));
        }
    }
}

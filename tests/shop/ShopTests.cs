/*
 * Plays the main shop inside the whole game: prices, films, failures that must give the price
 * back, and the pacing of interstitials. OpenShop sets the cash exactly, may change the small
 * pack's price, and enters by the dice counter, so a new game's 60 dice are taken for granted.
 * Tests then tap a product's button and compare wallet, counter and reported events. The nested
 * broken classes are put in after the shop has opened, so that the failure strikes within a
 * purchase.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Shops;

/// The main shop, as the player finds it behind the plus.
public sealed class ShopTests : WholeGame
{
    const string DiceFilm = "DiceAdProduct";

    /// <summary>
    /// One cash short buys nothing and changes nothing; exactly 100 leaves 0 and brings 10 dice.
    /// </summary>
    [Theory]
    [InlineData(99, 99, 60)]
    [InlineData(100, 0, 70)]
    public void A_price_of_100_needs_100(int cash, int cashAfter, int diceAfter)
    {
        OpenShop(cash, price: 100);
        Player.Tap(ButtonOf("SmallDiceProduct"));
        if (cash < 100)
            Player.WaitFor("This costs 100 cash, and you have 99. Prices rise on your journey, and so does what you earn.");
        else
            Loop.StepUntil(() => DiceCounter == "70/60");
        Assert.Equal((cashAfter, diceAfter), (Owned("Cash"), Owned("Dice")));
        var costs = Reported().Where(it => it.Name == "CurrencyUsed" && it["reason"] == "Purchase").Select(it => (it["Currency_Type"], it["Amount"]));
        // A refused purchase must not be reported as spending.
        Assert.Equal(cash < 100 ? [] : [("Cash", "100")], costs);
    }

    [Fact]
    public void A_price_that_has_just_grown_takes_no_click_yet()
    {
        // The usual wait is 0.7 seconds. After 0.3 the price has only just grown, and a press must
        // not buy yet.
        OpenShop(cash: 6000, wait: 0.3f);
        Player.Press(ButtonOf("SmallDiceProduct").Box.Center);
        Player.Release();
        Player.Wait(1);
        Assert.Equal(60, Owned("Dice"));
    }

    [Fact]
    public void Whoever_clicks_on_and_on_buys_once_and_all_prices_follow()
    {
        OpenShop(cash: 6000);
        var dearer = Cell(Scene.First<TrailmoorShopView>()!, "MediumDiceProduct");
        // Adds a negative amount to bring 6000 down to 3000. The wallet is changed behind the
        // shop's back, so the prices are refreshed by hand.
        Wallet.Economy.AddItem("Cash".GetEconomyItem(3000 - Owned("Cash")));
        Scene.First<TrailmoorShopView>()!.RefreshPrices(Wallet.Economy);
        Assert.Equal(Hues.Go, ((PriceButton)dearer.PurchaseButton!).Tone);

        // Eight taps 0.3 seconds apart make one purchase: 3000 - 1000 = 2000 cash and 60 + 10 = 70
        // dice. The medium pack could be paid with 3000 but not with 2000, so its button must
        // change its tone. A tap after a pause buys again.
        for (var i = 0; i < 8; i++)
        {
            Player.Tap(ButtonOf("SmallDiceProduct").Box.Center);
            Player.Wait(0.3f);
        }
        Player.Wait(1);
        Assert.Equal((2000, 70), (Owned("Cash"), Owned("Dice")));
        Assert.Equal(Hues.Off, ((PriceButton)dearer.PurchaseButton!).Tone);

        Player.Tap(ButtonOf("SmallDiceProduct"));
        Player.Wait(2);
        Assert.Equal(80, Owned("Dice"));
        Assert.True(ShopViewController.ShopActive);
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Assert.False(ShopViewController.ShopActive);
    }

    [Fact]
    public void A_film_pays_only_when_it_has_run_to_its_end()
    {
        OpenShop();
        Player.Tap(ButtonOf(DiceFilm));
        Player.WaitFor("Your reward in 4");
        Player.Strike(Key.Escape);
        Player.Tap("OK");
        // A film that is broken off pays no dice and does not use up one of the three views
        // either.
        Assert.Equal((60, 3), (Owned("Dice"), Owned("DiceAd")));

        Player.Wait(1);
        Player.Tap(ButtonOf(DiceFilm));
        Loop.StepUntil(() => Scene.First<FlightView>() != null);
        // The reward has to start at the origin of the scene's coordinates, within one unit.
        Assert.Equal(0, Scene.First<FlightView>()!.Box.Center.Length(), tolerance: 1f);
        Loop.StepUntil(() => DiceCounter == "70/60");
        Assert.Equal(2, Owned("DiceAd"));
        // The three names must be among the reported events; others may be there too.
        Assert.Superset(new HashSet<string> { "rewarded_video", "ad_revenue", "ad_impression" }, Reported().Select(it => it.Name).ToHashSet());
    }

    [Fact]
    public void An_error_in_a_purchase_leaves_no_cover_live_counters_and_the_old_balance()
    {
        // The error is announced before it happens, so that the expected report does not fail the
        // test.
        ExpectError($"The purchase of {DiceFilm} failed");
        OpenShop();
        ((RewardedAdProductTransactor)Wallet.Economy.ProductTransactor(typeof(RewardedAdProductTransactor))!).Init(new BrokenViewer());
        Player.Tap(ButtonOf(DiceFilm));
        Player.Tap("OK");
        Loop.StepUntil(() => DiceCounter == "60/60");
        Player.Wait(1);

        Assert.False(Scene.First<TrailmoorShopView>()!.LoadingContent!.Active);
        Assert.Equal(3, Owned("DiceAd"));
        // One more die is added to prove that the counters move again; if they were still held
        // back, 61 would never show.
        Wallet.Economy.AddItem("Dice".GetEconomyItem(1));
        Loop.StepUntil(() => DiceCounter == "61/60");
    }

    [Theory]
    [InlineData("SmallDiceProduct")]
    [InlineData(DiceFilm)]
    public void The_price_comes_back_when_the_goods_cannot_be_added(string product)
    {
        ExpectError($"The purchase of {product} failed");
        OpenShop(cash: 6000);
        // The price is taken first and the goods fail to be added, so cash or film view must come
        // back: 6000 and 3 again.
        Wallet.Economy.Init([new BrokenGoods { TypeName = "Dice" }], [new BrokenStore()], null);
        Player.Tap(ButtonOf(product));
        Player.Tap("OK");
        Assert.Equal((6000, 3), (Owned("Cash"), Owned("DiceAd")));
    }

    [Fact]
    public void No_film_is_offered_for_a_shield_that_has_no_room()
    {
        OpenShop();
        Wallet.Economy.AddItem("ShieldItemConfig".GetEconomyItem(1));
        Player.Tap(ButtonOf("ShieldAdProduct"));
        Player.WaitFor("Full");
        Assert.False(ButtonOf("ShieldAdProduct").Usable);
    }

    [Fact]
    public void An_interstitial_keeps_its_distance_and_thanks_the_player()
    {
        BeginAtHome();
        ClaimLevels();
        // Otherwise she may be offered days without films after this one.
        SetRemote("interstitial_adfree_popup_chance", "0");
        var pacing = WendlowManager.RewardedInterstitialsController;
        Task Try() => pacing.TryShowInterstitial("PostJob", Scene.First<FlowMain>()!.FlowStackHandle.FlowStack!, default);

        DeviceClock.Move(TimeSpan.FromHours(1));
        // An hour has passed, so time is no hindrance, but without the experience added below no
        // film is shown and the task ends at once.
        Assert.True(Try().IsCompleted, "She has too few points.");
        Wallet.Economy.AddItem("ThousandExperience".GetEconomyItem(1));
        Player.Wait(1);
        var shown = Try();
        Player.WaitFor("A short break");
        Assert.True(RewardedInterstitialsController.Paused);
        Loop.StepUntil(() => shown.IsCompletedSuccessfully);
        // The player gets 3 dice as thanks, 60 + 3 = 63, and the pause is over.
        Assert.Equal((63, false), (Owned("Dice"), RewardedInterstitialsController.Paused));

        DeviceClock.Move(TimeSpan.FromSeconds(560));
        Assert.True(Try().IsCompleted, "It is too soon.");
        // 560 seconds were too soon; with these 40 it is 600, which is enough. Now only the
        // subscription stands in the way, and once it is removed the same call starts a film and
        // stays pending.
        DeviceClock.Move(TimeSpan.FromSeconds(40));
        Wallet.Economy.AddItem("AdFreeSubscription".GetEconomyItem(90));
        Assert.True(Try().IsCompleted, "She has time without films.");
        Wallet.Economy.RemoveItem("AdFreeSubscription".GetEconomyItem(90)!);
        Assert.False(Try().IsCompleted);
    }

    /// <summary>
    /// The dice are the second counter in the pool; a change of their order would make this read
    /// another currency.
    /// </summary>
    internal static string DiceCounter => Scene.First<CurrencyHUDView>()!.CurrencyItemPool.GetItemViews()[1].AmountText!.Text;

    static ShopItemView Cell(Node shop, string product) => shop.FindAll<ShopItemView>(hidden: false).First(cell => cell.TypeName == product);

    static Button ButtonOf(string product) => Cell(Scene.First<TrailmoorShopView>()!, product).PurchaseButton!;

    void OpenShop(int cash = 100, int? price = null, float wait = 0.7f)
    {
        BeginAtHome();
        // Adds the difference, which is negative if she owns more, so that she has exactly the
        // cash asked for.
        Wallet.Economy.AddItem("Cash".GetEconomyItem(cash - Owned("Cash")));
        if (price != null)
            ((ProductBundleItemConfig)"SmallDiceProduct".GetItemFactory()!).Price = new(price.Value, "Cash".GetItemFactory()!);
        Player.Tap("60/60");
        Player.WaitFor("More dice");
        // The cells pop up.
        Player.Wait(wait);
    }

    /// <summary>
    /// Names the interface again, so that a call through it lands here and throws, while the rest
    /// comes from the base class.
    /// </summary>
    sealed class BrokenStore : NothingItemTransactor, IItemTransactor
    {
        void IItemTransactor.Add(IEconomyItem item) => throw new IOException("The store is locked.");
    }

    /// <summary>
    /// Leads the economy to the failing store by the type it returns.
    /// </summary>
    sealed class BrokenGoods : CurrencyItemConfig
    {
        public override Type ItemTransactorType => typeof(BrokenStore);
    }

    sealed class BrokenViewer : IRewardedAdViewer
    {
        public bool PlacementAvailable(string placement) => true;

        public async Task<bool> ViewAd(string productName, string placement, CancellationToken token)
        {
            // Waits a frame first, so that the failure comes while the purchase is under way and
            // not within the call itself.
            await Game.NextFrame(token);
            throw new IOException("The projector is broken.");
        }
    }
}

/*
 * Plays the shop tab inside the whole game: which page opens, how goods are laid out, how banners
 * turn, and how offers sell and end. A test starts at home, often by BeginWith, which also runs an
 * offer for a period around the present; End later moves that period into the past. Go and Buy act
 * and then wait long enough for slides and purchases to settle, while tests about timing use
 * shorter waits of their own. The page properties look their views up anew at every use, so the
 * shop must have been opened before they are read. Expected amounts count from the 60 dice of a
 * new game.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Shops;

/// The shop as a place of the home screen.
public sealed class ShopTabTests : WholeGame
{
    /// <summary>
    /// Read through the controller each time, because the game must have begun before there are
    /// assets to read.
    /// </summary>
    static Assets Assets => BoardController.Assets;
    static ShopTabViewController Tab => HomeScreen.ShopTab;
    /// <summary>
    /// Climbs from the selected view to the sub-tab that holds it and reads its heading, so it
    /// tells which page is really selected, apart from the heading of the whole tab.
    /// </summary>
    static string Page => Scene.First<ShopTabView>()!.SelectableItemViewGroup.SelectedView!.FindAbove<ShopSubTabItemView>()!.HeaderText.Text;
    static ShopOffersFragmentView OffersPage => Scene.First<ShopOffersFragmentView>()!;
    static ShopVideosFragmentView FilmsPage => Scene.First<ShopVideosFragmentView>()!;

    [Fact]
    public void Her_cash_leads_to_the_top_up_and_a_question_changes_neither_the_page_nor_its_views()
    {
        BeginAtHome();
        Assert.True(Olvix.PushManager.IsScheduled(ShopTabViewController.ReminderKey));
        Assert.Equal("FREE", Tab.Notification);
        Player.Tap(HomeScreen.PlayerHUD.MainCurrency!.Button!);
        Player.Wait(1);
        Assert.Equal(("Top up", "Top up"), (Page, Scene.First<ShopTabView>()!.HeaderText.Text));
        // Visiting Today and Films takes away what the badge announced, so it is empty afterwards.
        Go("Today");
        Go("Films");
        Assert.Equal("", Tab.Notification);
        // The list is taken before the question and compared in order afterwards: the same cells
        // must still be there, not new ones with equal goods.
        var views = Scene.First<ShopTabView>()!.FindAll<ShopItemView>().ToArray();

        Go("Board");
        Player.Tap("Roll");
        AnswerRight();
        RoundOver();
        Player.WaitFor("Roll");
        Go("Shop");

        Assert.Equal("Films", Page);
        Assert.True(FilmsPage.Shown);
        Assert.Equal(views, Scene.First<ShopTabView>()!.FindAll<ShopItemView>());
    }

    [Fact]
    public void The_shop_opens_where_its_badge_calls_and_else_where_she_left_it()
    {
        BeginAtHome();
        // FREE leads to Films and is used up by the visit, then NEW leads to Today. With no badge
        // left the shop opens on Top up, the page she left. As every round leaves from Top up, the
        // first two can reach their pages only through the badge.
        foreach (var (badge, page) in new[] { ("FREE", "Films"), ("NEW", "Today"), ("", "Top up") })
        {
            Assert.Equal(badge, Tab.Notification);
            Go("Shop");
            Assert.Equal(page, Page);
            Assert.True(badge != "FREE" || Player.Sees("Free for a short film"));
            Go("Top up");
            Go("Board");
        }
    }

    [Fact]
    public void A_tab_that_is_clicked_while_a_purchase_arrives_opens_its_page_after_it()
    {
        BeginAtHome();
        Wallet.Economy.AddItem(HomeScreen.Items.Cash.Create(100_000));
        Go("Shop");
        Go("Offers");
        Player.Wait(1);
        Player.Tap("1,000");
        // Short enough that the purchase is still arriving when the other tab is tapped. The five
        // seconds after it let the purchase end and the page open.
        Player.Wait(0.3f);
        Player.Tap("Top up");
        Player.Wait(5);
        Assert.Equal(("Top up", "Top up"), (Scene.First<ShopTabView>()!.HeaderText.Text, Page));
    }

    [Fact]
    public void In_the_widest_windows_too_a_page_s_name_stands_over_its_first_goods()
    {
        // Resized before the game begins, so that its views are laid out for this width from the
        // start.
        Loop.Resize(new(2560, 1080));
        BeginAtHome();
        Go("Shop");
        foreach (var page in new[] { "Offers", "Films", "Top up", "Today" })
        {
            Go(page);
            Player.Wait(1);
            var tab = Scene.First<ShopTabView>()!;
            // The leftmost visible label stands for the edge of the goods. Hidden pages stay out,
            // as their labels would give a wrong edge.
            var goods = tab.ViewContainer.FindAll<Label>(hidden: false).Min(text => text.Box.X);
            Assert.InRange(tab.HeaderText.Box.X - goods, -60, 60);
        }
    }

    /// <summary>
    /// A window taller than wide, a square one and a broad one: all three have to count as wide.
    /// </summary>
    [Theory]
    [InlineData(800, 1000)]
    [InlineData(900, 900)]
    [InlineData(1422, 800)]
    public void Goods_stand_in_two_columns_in_every_wide_window(int width, int height)
    {
        Loop.Resize(new(width, height));
        BeginAtHome();
        Go("Shop");
        foreach (var page in new[] { "Offers", "Top up", "Today" })
        {
            Go(page);
            var room = Scene.First<ShopTabView>()!.ViewContainer;
            var goods = room.Find<Grid>(hidden: false)!.FindAll<PriceItemView>(hidden: false).ToArray();
            // Measured from the left edge of the leftmost price to the right edge of the
            // rightmost: in a room 1000 wide they must span more than 900. The page is passed as
            // the message, to tell which one failed.
            Assert.True(goods.Max(price => price.Box.Right) - goods.Min(price => price.Box.X) > 0.9f * room.Box.Width, page);
        }
    }

    [Fact]
    public void A_single_offer_begins_below_its_heading_in_a_wide_window()
    {
        Loop.Resize(new(1422, 800));
        BeginWith(it => it.ShieldsOffer);
        Go("Shop");
        var group = OffersPage.ShopOffersGroup;
        // Only the left edges are compared: the banner may begin at most 60 units to either side
        // of its heading.
        Assert.InRange(group.Find<BannerCard>()!.Box.X - group.HeaderText.Box.X, -60, 60);
    }

    [Fact]
    public void The_page_keeps_what_it_shows_until_it_has_slid_away()
    {
        // True while at least one shop cell is visible; hidden cells that are merely kept do not
        // count.
        static bool Shows() => Scene.First<ShopTabView>()!.FindAll<ShopItemView>(hidden: false).Any();

        BeginAtHome();
        Go("Shop");
        Go("Today");
        Go("Offers");
        Player.Tap("Board");
        // The page is still sliding at this point, so its goods must not vanish yet. Below, Go
        // waits a full second after leaving, and by then they must be hidden.
        Player.Wait(0.1f);
        Assert.True(Shows());
        Go("Shop");
        Assert.True(Shows());
        Go("Board");
        Assert.False(Shows());
    }

    [Fact]
    public void What_is_free_stands_among_the_offers()
    {
        BeginWith(it => it.DailyGiftsOffer);
        Go("Shop");
        Go("Offers");
        var dice = OffersPage.ShopBundlesGroup.FindAll<ProductTile>(hidden: false).ToArray();
        // Three tiles with a single distinct height means that they stand in one row.
        Assert.Equal((3, 1), (dice.Length, dice.DistinctBy(tile => tile.Box.Center.Y).Count()));
        Assert.All(dice, tile => Assert.True(Player.IsInFront(tile)));

        Buy(OffersPage, "DailyGiftDice");
        // The dice gift brings 5 on top of 60 and counts once against the offer.
        Assert.Equal((1, 65), (Owned("DailyGiftsOffer"), Owned("Dice")));
        Buy(OffersPage, "DailyGiftCash");
        // This gift is paid for with a film, so the test waits for the count of 2 instead of
        // trusting a fixed time.
        Loop.StepUntil(() => Owned("DailyGiftsOffer") == 2, what: "the end of the film");
        Player.Wait(3);
        Assert.Single(OffersPage.FreeRows.FindAll<ShopItemView>(hidden: false), row => row.TypeName == "DailyGiftShield");
    }

    [Fact]
    public void Banners_turn_by_themselves_rest_after_a_drag_and_turn_again_after_a_return()
    {
        var pager = OpenThreeBanners();
        // Go has already waited one second, so the first turn comes within about three seconds of
        // opening. Eight seconds later the strip is back at its first banner.
        Player.Wait(2);
        Assert.Equal(1, pager.Page);
        Player.Wait(8);
        Assert.Equal(0, pager.Page);

        // The drag runs 700 units to the left and turns page 0 to page 1. Seven seconds later it
        // must still be there, though untouched banners would have turned by then. The tab is
        // checked too, since the same drag must not turn the home screen's own pages.
        Player.Drag(pager.Box.Center + new Vector2(300, 100), pager.Box.Center + new Vector2(-400, 100));
        Player.Wait(7);
        Assert.Equal((1, Tab), (pager.Page, HomeScreen.CurrentController));

        Go("Board");
        Go("Shop");
        Go("Offers");
        Player.Wait(2);
        // The return ends the rest, and the strip goes on from where it stood, from page 1 to page
        // 2.
        Assert.Equal(2, pager.Page);
    }

    [Fact]
    public void A_banner_stays_while_the_pointer_rests_on_it()
    {
        var pager = OpenThreeBanners();
        Player.MoveTo(pager.Box.Center);
        // Without the pointer the strip would have turned well within these seven seconds. Moving
        // away, without a click, sets it going again.
        Player.Wait(7);
        Assert.Equal(0, pager.Page);

        Player.MoveTo(Player.WaitFor("Films").Box.Center);
        Player.Wait(3);
        Assert.Equal(1, pager.Page);
    }

    [Fact]
    public void A_click_on_the_price_that_has_just_slid_away_buys_nothing()
    {
        var pager = OpenThreeBanners();
        // Plenty of cash, so that an unchanged balance below cannot come from a price she could
        // not pay.
        Wallet.Economy.AddItem(Assets.Items.Cash.Create(100_000));
        Player.Wait(0.6f);
        // The place is remembered while the first banner stands there. After the turn the same
        // point belongs to the second banner, as the check below confirms, so a click meant for
        // the first could buy the second.
        var price = pager.Pages[0].Find<ShopItemView>()!.PurchaseButton!.Box.Center;
        Loop.StepUntil(() => pager.Page == 1, what: "the next banner");
        Player.Wait(0.75f);
        Assert.Same(pager.Pages[1], Loop.Interface.At(price)!.FindAbove<ShopItemView>());
        var before = (Owned("Cash"), Owned("Dice"));
        Player.MoveTo(price + new Vector2(0, 8));
        Player.Press(price);
        Player.Release();
        Player.Wait(1);
        Assert.Equal(before, (Owned("Cash"), Owned("Dice")));
    }

    [Fact]
    public void A_banner_that_has_nowhere_to_slide_to_can_be_bought_at_any_time()
    {
        BeginWith(it => it.ShieldsOffer);
        Go("Shop");
        Player.Wait(1);
        var price = (SlabButton)OffersPage.FindAll<ShopItemView>(hidden: false).First(cell => cell.TypeName == "ShieldsProduct").PurchaseButton!;
        // 25 looks of 0.2 seconds cover five seconds, longer than a strip of three banners takes
        // to its first turn. With one banner the price must take clicks at every look.
        for (var i = 0; i < 25; i++)
        {
            Player.Wait(0.2f);
            Assert.True(price.TakesClicks);
        }
    }

    [Fact]
    public void The_picture_of_a_banner_opens_its_offer()
    {
        BeginWith(it => it.ShieldsOffer);
        Go("Shop");
        Player.Tap(OffersPage.ShopOffersGroup.Find<BannerCard>()!.Picture.Box.Center);
        Player.Wait(3);
        Assert.Same(Assets.Offers.ShieldsOffer.ViewController, Assets.Startup.Screens.FlowStack!.CurrentViewController);
    }

    [Fact]
    public void A_banner_counts_against_its_offer_and_goes_with_the_last_purchase()
    {
        BeginWith(it => it.ShieldsOffer);
        // One of the offer's three purchases is entered as already made, so two remain. They bring
        // 6 shields, 3 each, and the count ends at 3.
        Wallet.Economy.AddItems([Assets.Offers.ShieldsOffer.Create(1), Assets.Items.Cash.Create(10_000)]);
        Assert.Equal("NEW", Tab.Notification);
        Go("Shop");
        Assert.False(Assets.ShopPages.OffersPage.GetNotificationAlert().Shown);

        Buy(OffersPage, "ShieldsProduct");
        // One purchase is still left here, so the banner must stay; it may go only after the
        // second.
        Assert.True(OffersPage.ShopOffersGroup.Active);
        Buy(OffersPage, "ShieldsProduct");

        Assert.Equal((6, 3), (Owned("NoCapShieldItemConfig"), Owned("ShieldsOffer")));
        Assert.False(OffersPage.ShopOffersGroup.Active);
    }

    [Fact]
    public void A_banner_that_has_outlasted_its_offer_sells_nothing()
    {
        var period = BeginWith(it => it.ShieldsOffer);
        Wallet.Economy.AddItem(Assets.Items.Cash.Create(10_000));
        Go("Shop");

        End(period);
        // Pressed straight after the period ends, with no step of the loop between, so the banner
        // is still up and the sale itself has to notice the end.
        OffersPage.FindAll<ShopItemView>(hidden: false).First(cell => cell.TypeName == "ShieldsProduct").PurchaseButton!.Press();
        Loop.StepUntil(() => Player.Sees("This offer has ended."));

        Player.Wait(6);
        Assert.Equal(0, Owned("NoCapShieldItemConfig"));
        Assert.False(OffersPage.ShopOffersGroup.Active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Offers_pass_over_the_board_where_they_open_and_sell_and_leave_with_the_last_purchase(bool inPopup)
    {
        BeginWith(it => it.ShieldsOffer);
        // Two of three purchases are used, which leaves the 1/3 awaited below, and the next
        // purchase is the last.
        Wallet.Economy.AddItems([Assets.Offers.ShieldsOffer.Create(2), Assets.Items.Cash.Create(10_000)]);
        // The line of offers has a width only in wide windows, so the size is set before it is
        // looked for.
        Loop.Resize(new(1600, 900));
        Go("City");
        Go("Board");
        Player.Tap("Extra shields");
        Player.WaitFor("Still available: 1/3");
        if (inPopup)
            Buy(Scene.First<OfferShopView>(hidden: false)!, "ShieldsProduct");
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");

        // With inPopup the last purchase has been made already. Otherwise it is made here on the
        // banner, and both ways must end with the same amounts and an empty line.
        if (!inPopup)
            Player.Tap(Scene.First<SlimBannerItemView>(hidden: false)!.PurchaseButton!);
        Player.Wait(6);
        Assert.Equal((3, 3), (Owned("NoCapShieldItemConfig"), Owned("ShieldsOffer")));
        Assert.Null(Scene.First<SlimBannerItemView>(hidden: false));
        Assert.True(Assets.Carousels.BannerOffers.IsEmpty());
    }

    [Fact]
    public void The_line_of_offers_stands_beside_the_passport_and_never_over_the_board()
    {
        BeginWith(it => it.ShieldsOffer);
        Go("City");
        Go("Board");
        var page = Scene.First<HomeTabView>()!;
        // At 1600 the line has a width; at 1080 and 500 it is there but takes no room.
        foreach (var (width, beside) in new[] { (1600, true), (1080, false), (500, false) })
        {
            Loop.Resize(new(width, 900));
            Player.Wait(0.5f);
            var line = Scene.First<SlimBannerItemView>(hidden: false)!.Box;
            Assert.Equal(beside, line.Width > 0);
            // The place is checked only where the line is shown: right of the top left part and
            // left of the passport.
            Assert.True(!beside || line.Right < page.PassportHUDView.Box.X && line.X > page.TopLeft.Box.Right);
        }
    }

    [Fact]
    public void The_page_of_films_gives_each_gift_and_step_once_and_drops_a_row_whose_period_ends()
    {
        var period = BeginWith(it => it.DailyGiftsOffer);
        Run(Assets.Offers.FilmLadderOffer);
        Wallet.Economy.AddItem(Assets.Offers.FilmLadderOffer.Create(3));
        Go("Shop");
        Go("Films");

        // Pressing a product twice must pay once. The daily gift brings 5 dice and the ladder the
        // other 5, so 60 becomes 70.
        foreach (var product in new[] { "DailyGiftDice", "DailyGiftDice", "FilmLadderDice", "FilmLadderDice", "FilmLadderTop" })
            Buy(FilmsPage, product);

        Assert.Equal((1, 70), (Owned("DailyGiftsOffer"), Owned("Dice")));
        Assert.Equal([false, true, false, false, true], FilmsPage.FragmentDailyItems.Select(cell => cell.IsOpen));
        Assert.Equal([false, true, false, false], FilmsPage.FragmentAdLadderItems.Select(cell => cell.IsOpen));
        End(period);
        Player.Wait(2);
        Assert.Empty(FilmsPage.FragmentDailyItems);
    }

    [Fact]
    public void Dice_that_the_shelves_sell_without_end_cost_more_than_they_bring_when_sold_again()
    {
        BeginAtHome();
        var topUps = Assets.TopUps;
        var carousels = new[] { Assets.Carousels.ShopBundles, Assets.Carousels.ShopOffers }.SelectMany(it => it.BannerBundleProducts);
        // Keeps what can be bought without limit for a currency: products paid with a film are
        // dropped, and so are those sold by an offer with a maximum amount.
        var endless = carousels.Select(product => product!.Create(1)).Concat(Assets.Shop.MainShop.GetProducts()).Cast<IProductItem>()
            .Where(product => product.Price is not RewardedAdPlacementItem)
            .Where(product => !Assets.Offers.OfferConfig.OfferContent.Any(offer => offer.Sells(product.TypeName) && offer.MaxAmount > 0)).ToArray();
        // Takes the best rate at which dice turn into cash. The cast to float keeps the fraction
        // that a division of whole numbers would drop.
        var cashPerDie = new[] { topUps.SmallCashProduct, topUps.MediumCashProduct, topUps.LargeCashProduct }
            .Select(product => (IProductItem)product.Create(1)).Max(product => Goods(product).Amount / (float)product.Price.Amount);

        // Assert.All passes on an empty list, so this check keeps the rule below from holding for
        // nothing.
        Assert.NotEmpty(endless);
        Assert.All(endless, product =>
        {
            Assert.Equal(("Cash", "Dice"), (product.Price.TypeName, Goods(product).TypeName));
            // If a die fetched 90 cash at best, a pack of 10 would have to cost more than 900.
            // Otherwise she could buy dice, sell them and gain cash round after round.
            Assert.True(Goods(product).Amount * cashPerDie < product.Price.Amount, product.TypeName);
        });
    }

    /// <summary>
    /// Amounts of this subscription are minutes, written in one unit and rounded down: 90 becomes
    /// 1h, 60 stays 60m, and 4380 is 73 hours and becomes 3d. The row without a type stands for a
    /// souvenir, which shows a word instead of its amount.
    /// </summary>
    [Theory]
    [InlineData("AdFreeSubscription", 90, "<size=80%>+</size>1h")]
    [InlineData("AdFreeSubscription", 60, "<size=80%>+</size>60m")]
    [InlineData("AdFreeSubscription", 4380, "<size=80%>+</size>3d")]
    [InlineData("Dice", 3, "3")]
    [InlineData(null, 3, "Souvenir")]
    public void A_reward_is_written_in_its_own_way(string? type, int amount, string text)
    {
        BeginAtHome();
        var view = Scene.Current.Add(ItemTemplates.Reward(Assets.Items.RowVisuals));

        view.Init(type?.GetEconomyItem(amount) ?? WendlowUserDataManager.GetCurrentCityConfig()!.SouvenirItemConfigs[0].Create(amount));

        Assert.Equal(text, view.AmountText!.Text);
    }

    /// <summary>
    /// Single throws unless the bundle holds exactly one thing, so a product with mixed goods fails
    /// here instead of being half counted.
    /// </summary>
    static IEconomyItem Goods(IProductItem product) => ((IBundleItem)product.ReceivedItem).ChildItems.Single();

    /// Has an offer run for a period of the test's own, so that the hour of the test does not matter.
    static TimedFeatureSchedule Run(OfferFeatureContent offer)
    {
        // The game's own idea of the server time is used, and the period reaches an hour to either
        // side of it. The Id ties it to the offer by its type name, and Update makes it count at
        // once.
        var now = OlvixApi.AssumedBackendTime;
        var period = new TimedFeatureSchedule(enabled: true, now.AddHours(-1), now.AddHours(1)) { Id = offer.TypeName };
        Assets.Offers.OfferFeatureController.AddFeatures([period], []);
        Assets.Offers.OfferFeatureController.Update();
        return period;
    }

    /// <summary>
    /// Moves the whole period into the past, ending a minute ago. It does not call Update, so the
    /// game finds the end out by itself and a banner can outlast its offer for a while.
    /// </summary>
    static void End(TimedFeatureSchedule period) =>
        period.StartEndTime = new(OlvixApi.AssumedBackendTime.AddHours(-1), OlvixApi.AssumedBackendTime.AddMinutes(-1));

    /// <summary>
    /// All three offers run before the shop is opened, so the strip has its three banners from the
    /// start. On return the first banner has been up for about a second.
    /// </summary>
    Pager OpenThreeBanners()
    {
        PlayUpright();
        BeginWith(it => it.ShieldsOffer);
        Run(Assets.Offers.CashOffer);
        Run(Assets.Offers.CityOffer);
        Go("Shop");
        return OffersPage.ShopOffersGroup.Find<BannerStrip>()!.Pager;
    }

    /// <summary>
    /// The offer is picked by a function because the assets can be read only once the game has
    /// begun.
    /// </summary>
    TimedFeatureSchedule BeginWith(Func<OfferAssets, OfferFeatureContent> pick)
    {
        BeginAtHome();
        return Run(pick(Assets.Offers));
    }

    void Go(string place)
    {
        Player.Tap(place);
        // Gives the page time to slide in; a look taken at once could still see the page before
        // it.
        Player.Wait(1);
    }

    /// <summary>
    /// Presses the button of the first visible cell for the product, without the pointer, so it
    /// works even where a click would not be taken. It throws if no such cell is visible. The wait
    /// covers the purchase and what flies after it.
    /// </summary>
    void Buy(Node page, string product)
    {
        page.FindAll<ShopItemView>(hidden: false).First(cell => cell.TypeName == product).PurchaseButton!.Press();
        Player.Wait(6);
    }
}

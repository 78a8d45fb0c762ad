/*
 * Plays through the album: sets of cards, their marks and rewards, packs, trades of spare cards,
 * and souvenirs. The tests put items straight into the economy, even while a page is open, and
 * then tap through the real screens to see whether these follow. Balances are compared right after
 * a tap, since payment does not wait for the animation. Several tests save and begin again to see
 * what is remembered.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Collectibles;

public sealed class AlbumTests : WholeGame
{
    static Economy Economy => EconomyManager.Instance.Economy;
    static CityConfig Paris => WendlowManager.Cities[0];

    [Fact]
    public void A_full_set_is_paid_once_and_what_is_new_is_marked_once()
    {
        BeginAtHome();
        ClaimLevels();
        // All cards but the first, so the set is one short. With the souvenir below, 12 things are
        // new.
        Economy.AddItems(Paris.CityCollectibles.IncludedItems.Skip(1).Select(card => card.Create(1)));
        Economy.AddItem(Paris.SouvenirItemConfigs[4].Create(1));

        Player.Tap("City");
        Loop.StepUntil(() => Scene.First<TabBar>()!.NotificationForTab(0).Text == "12");
        Player.Tap("Album");
        Player.Tap("City of Light");
        Player.WaitFor("11 of 12 cards");
        Assert.Equal(11 + 1, Marked());
        // With 11 of 12 cards there is nothing to claim yet.
        Assert.False(Player.Sees("Claim"));

        // The missing card arrives while the page is open, and the page has to notice by itself.
        Economy.AddItem(Paris.CityCollectibles.IncludedItems[0].Create(1));
        Player.WaitFor("12 of 12 cards");
        var dice = "Dice".GetEconomyItem()!.Amount;
        Player.Tap("Claim");
        // The 40 dice are paid on the tap, before their flight.
        Assert.Equal(dice + 40, "Dice".GetEconomyItem()!.Amount);
        Loop.StepUntil(() => !Player.Sees("Claim"));

        // The dice fly for a while.
        Player.Wait(2);
        Assert.Equal(2, Marked());
        Player.Strike(Key.Escape);
        Player.WaitFor("Eternal City");
        Player.Tap("City of Light");
        Player.WaitFor("12 of 12 cards");
        // Opening the page again shows no marks, because everything on it has been seen once.
        Assert.Equal(0, Marked());
        Player.Tap("Bicycle");
        Player.WaitFor("35.00%");
        Player.Strike(Key.Escape);

        SaveAndBegin();
        Player.Tap("Album");
        Player.Tap("City of Light");
        Player.WaitFor("12 of 12 cards");
        // Both facts must be in the saved game: that the cards were seen and that the reward was
        // claimed.
        Assert.Equal(0, Marked());
        Assert.False(Player.Sees("Claim"));
    }

    [Fact]
    public void A_locked_page_names_the_city_that_opens_it()
    {
        BeginAtHome();
        Player.Tap("Album");
        Player.WaitFor("Opens in Rome");
        // The first city is open from the start, so no page may name it as a condition.
        Assert.False(Player.Sees("Opens in Paris"));
    }

    [Fact]
    public void The_last_city_can_be_scrolled_clear_of_the_tabs()
    {
        Loop.Resize(new(1422, 800));
        BeginAtHome();
        Player.Tap("Album");
        Player.Wait(1);
        var cities = Scene.First<CollectiblesTabView>()!.ActiveCollectiblePacksScrollerViewPool;
        // Zero is the end of the list, where the last city comes into view.
        cities.Position = Vector2.Zero;
        Player.Wait(0.1f);
        // Y is the lower edge of a box and Top the upper one, so the last city ends above the tab
        // bar.
        Assert.True(cities.CellViews.Last().Box.Y >= Scene.First<TabBar>()!.Box.Top);
    }

    [Fact]
    public void The_widest_windows_show_a_city_s_cards_larger_and_all_of_them_above_the_tabs()
    {
        Loop.Resize(new(1422, 800));
        BeginAtHome();
        Player.Tap("Album");
        Player.Tap("City of Light");
        Player.Wait(1);
        var cards = Scene.First<CollectiblesTabView>()!.CollectableItemViewPool.GetItemViews();
        // Taken before the window changes, because the same card is measured again afterwards.
        var usual = cards[0].Box.Width;

        Loop.Resize(new(2560, 1080));
        Player.Wait(0.1f);
        Assert.True(cards[0].Box.Width > 1.3f * usual);
        // The lowest card decides: if it clears the tabs, the others do too.
        Assert.True(cards.Min(card => card.Box.Y) >= Scene.First<TabBar>()!.Box.Top);
    }

    [Theory]
    [InlineData(1422, 800)]
    [InlineData(863, 1000)]
    public void In_a_wide_window_the_page_of_a_city_shows_it_also_from_afar_and_all_its_cards(int width, int height)
    {
        Loop.Resize(new(width, height));
        // The saved game is changed before it begins. She is in the second city with two reached,
        // so the page of the first is looked at from afar.
        ChangeDocument(document =>
        {
            document.CurrentCityId = 2;
            document.CurrentJourney.CompletedBoards = [new() { BoardId = 1 }, new() { BoardId = 2 }];
        });
        Begin();
        Player.WaitFor("Roll");
        Player.Tap("Album");
        Player.Tap("City of Light");

        // The page holds other pictures of this kind. The height picks out the large one of the
        // city, and Single fails if there is not exactly one.
        var view = Scene.First<CollectiblesTabView>()!.FindAll<LoadingBackgroundImage>(hidden: false).Single(image => image.Area.Height > 300);
        // The picture is loaded in the background, so it may be missing at first.
        Loop.StepUntil(() => view.Picture != null, what: "the city");
        var page = Scene.First<CollectiblesTabView>()!;
        Assert.All(page.CollectableItemViewPool.GetItemViews(), it => Assert.True(it.Box.Y >= Scene.First<TabBar>()!.Box.Top));

        Player.Tap("Bicycle");
        Player.Wait(1);
        var card = page.Find<Popup>()!.Card.Box;
        // The enlarged card has to fit between the top of the page and the tabs, whatever the
        // shape of the window.
        Assert.True(card.Top <= page.Box.Top && card.Y >= Scene.First<TabBar>()!.Box.Top, $"the card at {card}");
    }

    [Fact]
    public void Packs_that_were_won_anywhere_are_opened_at_home()
    {
        BeginAtHome();
        // The golden pack is given first but opened second, so the order of opening is not that of
        // winning.
        Economy.AddItem("PremiumCardPackItemConfig".GetEconomyItem(1));
        Economy.AddItem("CardPackItemConfig".GetEconomyItem(1));
        SaveAndBegin();
        foreach (var pack in new[] { "Card pack", "Golden card pack" })
        {
            Player.WaitFor(pack);
            Player.Tap("Click to open");
            Player.Tap("Collect");
        }
        Player.WaitFor("Roll");
        // What the packs hold is left to chance, so the test asks only that some card of the first
        // city came.
        Assert.NotEqual(0, Paris.GetCollectedCards(Wallet.Economy));
    }

    [Fact]
    public void A_souvenir_is_bought_once_can_be_worn_and_counts_towards_the_levels()
    {
        BeginAtHome();
        Player.Tap("Album");
        Player.Tap("City of Light");
        Player.Tap("?");
        // A newcomer has 100 already, which makes 4999, one short of the price.
        Economy.AddItem("Cash".GetEconomyItem(4999 - 100));
        Player.Tap("5,000");
        Player.WaitFor("This costs 5,000 cash, and you have 4,999. Prices rise on your journey, and so does what you earn.");
        Player.Tap("OK");
        // The refused purchase takes no cash and gives no souvenir.
        Assert.Equal((4999, 0), ("Cash".GetEconomyItem()!.Amount, Paris.GetCompletedSouvenirs(Wallet.Economy)));

        // Makes 10,000, so that exactly 5000 must be left after one purchase. Being charged twice
        // would leave nothing.
        Economy.AddItem("Cash".GetEconomyItem(5001));
        var score = WendlowUserDataManager.GetPlayerScore();
        Player.Tap("5,000");
        Assert.Equal((5000, 1), ("Cash".GetEconomyItem()!.Amount, Paris.GetCompletedSouvenirs(Wallet.Economy)));
        Assert.Equal(score + 100, WendlowUserDataManager.GetPlayerScore());
        Player.WaitFor("Show");
        Assert.False(Player.Sees("5,000"));

        Player.Wait(1);
        Player.Tap("Show");
        Player.WaitFor("On your profile");
        Player.Tap(Scene.First<SouvenirInfoView>()!.FavouriteButton);
        // Single also proves that the tap marked one souvenir and no other.
        var bought = Paris.SouvenirItemConfigs.Single(souvenir => souvenir.IsFavourite);
        Player.Tap("Put away");
        // Putting it away takes it off the profile as the favourite too, and not only out of use.
        Assert.Equal((false, false), (bought.IsEquipped, bought.IsFavourite));

        Player.Strike(Key.Escape);
        // The 100 points have raised the level, but this is celebrated only after the album is
        // closed.
        Player.WaitFor("Level 2!");
        Loop.StepUntil(() => FlowMain.Instance.FlowStackHandle.FlowStack!.CurrentViewController == HomeScreen);
        Player.Tap("Board");
        Player.Wait(1);
        // With the second level reached, no chance tile on the board may still be locked.
        Assert.DoesNotContain(BoardController.BoardGame.FindAll<BoardGameTileView>(),
            tile => tile is { TileType: BoardGameTileType.Chance, CurrentState: TileState.Locked });
    }

    [Fact]
    public void What_the_player_has_twice_is_traded_for_a_pack()
    {
        BeginAtHome();
        var cards = Paris.CityCollectibles.IncludedItems;
        // Six and seven of two cards leave 5 + 6 spares, since the first of each kind stays in the
        // album.
        Economy.AddItems(Enumerable.Repeat(cards[0], 6).Concat(Enumerable.Repeat(cards[1], 7)).Select(card => card.Create(1)));
        Assert.Equal(5 + 6, "CardDuplicates".GetEconomyItem()!.Amount);
        Player.Tap("Album");
        Player.Tap(Scene.First<CollectiblesTabView>()!.DuplicatesButton);
        Player.Tap("25");
        Player.Tap("OK");
        // The trade for 25 is refused and costs nothing.
        Assert.Equal(11, "CardDuplicates".GetEconomyItem()!.Amount);
        Player.Tap("10");
        // Ten of the 11 spares are gone, but both kinds of card are still there: a trade never
        // takes the last one. The pack is not open yet, so nothing has been added.
        Assert.Equal((1, 2), ("CardDuplicates".GetEconomyItem()!.Amount, Paris.GetCollectedCards(Wallet.Economy)));
        Player.Tap("Click to open");
        Player.Tap("Collect");
        Player.WaitFor("City of Light");
    }

    [Fact]
    public void An_open_page_shows_what_a_trade_has_left_and_brought()
    {
        BeginAtHome();
        var cards = Paris.CityCollectibles.IncludedItems;
        Economy.AddItems([cards[0].Create(1), cards[0].Create(1)]);
        Player.Tap("Album");
        Player.Tap("City of Light");
        var page = Scene.First<CollectiblesTabView>()!;
        Player.Tap(page.DuplicatesButton);
        // Stands in for a trade while the album's page lies underneath: one card falls from two to
        // one, and another appears.
        Economy.UpdateItem(cards[0].Create(1));
        Economy.UpdateItem(cards[3].Create(1));
        Player.Strike(Key.Escape);
        Player.Wait(1);
        // Compares amounts card by card, so the views must also be in the order of the set.
        Assert.Equal(cards.Select(Economy.AmountOf), page.CollectableItemViewPool.GetItemViews().Select(card => (int)card.Amount));
    }

    [Fact]
    public void Saving_spare_cards_never_pays_less()
    {
        BeginAtHome();
        // Each big trade is held against the small one of the same kind. Equal prices pass, dearer
        // ones do not.
        foreach (var trade in new[] { "CardPackTrade", "RareCardPackTrade", "PremiumCardPackTrade" })
            Assert.True(CardsForAPack("Big" + trade) <= CardsForAPack(trade));

        // The price of one pack: spare cards asked, divided by packs given. A trade that does not
        // exist gives NaN, for which every comparison is false, so it fails the test and does not
        // slip through.
        static float CardsForAPack(string trade) =>
            trade.GetItemFactory() is ProductBundleItemConfig it ? it.Create().Price.Amount / (float)it.BundleLineItems[0].Amount : float.NaN;
    }

    [Fact]
    public void All_marks_can_be_cleared_at_once()
    {
        BeginAtHome();
        ClaimLevels();
        Economy.AddItems([Paris.CityCollectibles.IncludedItems[0].Create(1), Paris.CityCollectibles.IncludedItems[1].Create(1)]);
        Player.Tap("Album");
        var clear = Scene.First<CollectiblesTabView>()!.RemoveNotificationsButton;
        // The badge counts both new cards, and it is brought up to date with a delay.
        Loop.StepUntil(() => clear.Badge.Text == "2");

        Player.Tap(clear);
        Player.Tap("Yes");

        // With nothing left to clear, the button itself goes away.
        Loop.StepUntil(() => !clear.Active);
        Player.Tap("City of Light");
        Player.WaitFor("2 of 12 cards");
        Assert.Equal(0, Marked());
    }

    [Fact]
    public void A_souvenir_is_hers_before_its_reveal_and_a_second_one_is_a_spare()
    {
        BeginAtHome();
        ClaimLevels();
        var penguin = "souvenirs_9999401";
        var score = WendlowUserDataManager.GetPlayerScore();

        // Both are given in one call, so the second must already find the first one owned.
        var given = WendlowManager.GiveEconomyRewardsSafely([penguin.GetEconomyItem(1)!, penguin.GetEconomyItem(1)!], "Test", Game.RunToken);
        // Checked before any time passes: the spare has turned into a shield, and the reveal has
        // not even begun.
        Assert.Equal((1, 1), (Owned(penguin), Owned("NoCapShieldItemConfig")));
        Player.Wait(1);
        Player.Tap("Click to claim");
        Player.Wait(4);
        Player.WaitFor("Plush penguin");
        Player.Tap("Click to continue");
        Player.WaitFor("You have this one already");
        Player.Wait(1);
        Player.Tap("Click to continue");
        Loop.StepUntil(() => given.IsCompleted);

        // Watching the reveal to its end adds nothing more, and the souvenir has scored its 100
        // points just once.
        Assert.Equal((1, 1, score + 100), (Owned(penguin), Owned("NoCapShieldItemConfig"), Owned("Experience")));
    }

    /// <summary>
    /// Counts only visible marks and accepts both spellings. Badges that show a number are left
    /// out.
    /// </summary>
    static int Marked() => Scene.First<CollectiblesTabView>()!.FindAll<NotificationItem>(hidden: false).Count(badge => badge.Text is "New" or "NEW");
}

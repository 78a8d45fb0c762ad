/*
 * Follows a die from the request to the mate's gift and into the wallet, and counts Dice and
 * DiceRequest around the step that may fail. PutGifts writes gifts for Ada straight into the
 * server's records, which spares a second player but needs her id, so the team is founded first.
 * She reaches her gifts by the chat's Gifts button or by the banner with Take among the offers.
 * Two tests also look into the server's gift collection, because the number of dice alone would
 * not show a gift left over or sent twice.
 */
using LiveOps;
using Tallymar;
using Wendlow;
using Server = Wendlow.Server;

namespace Tests.Teamwork;

/// Asking for dice, sending and collecting them, also when the service says no.
public sealed class TeamGiftTests : TeamPage
{
    [Fact]
    public void A_request_that_is_not_posted_costs_nothing()
    {
        var id = AdaFounds(open: true);
        OpenChat();
        ExpectError("");
        // Her gifts can still be read, so only the post fails.
        Store(documents => new Server.Shelf<Server.Team>(documents, Server.Teams.Collection).Delete(id));
        Player.Tap(Chat.RequestButton);
        WaitForWord("That didn't get through. Try again.");
        Assert.Equal(1, Owned("DiceRequest"));
    }

    [Fact]
    public void With_fifteen_gifts_waiting_she_is_told_to_collect_them_before_she_may_ask()
    {
        AdaFounds(open: true);
        OpenChat();
        PutGifts(15);
        Player.Tap(Chat.RequestButton);
        WaitForWord("Collect your 15 gifts first.");
        Player.Wait(4);
        // The refusal leaves the chat open and the DiceRequest unspent, and the next line makes
        // sure that the service got no request either.
        Assert.Equal((true, 1), (Chat.Shown, Owned("DiceRequest")));
        Assert.Empty(Do(() => Teams.GetChat(0, 100))!);
    }

    [Fact]
    public void The_banner_in_the_shop_leads_to_her_gifts()
    {
        AdaFounds(open: true);
        PutGifts(2);
        var dice = Owned("Dice");
        OpenOffers();
        Tap("Take");
        Tap("Collect all");
        Assert.Equal(dice + 2, Owned("Dice"));
        Player.Wait(3);
        // Collecting does not close the gifts: the way to the chat is still offered there.
        Assert.True(Player.Sees("To the chat"));
        Assert.Equal(["Dice"], BalancesInView);
    }

    [Fact]
    public void Who_is_out_of_dice_is_offered_those_of_her_mates_first()
    {
        AdaFounds(open: true);
        // With offers that are sold beside them.
        SetRemote("OffersMinProgression", "0");
        SetRemote("PromptedOffersMinProgression", "0");
        Player.Wait(2);
        PutGifts(2);
        // Takes away as many dice as she owns, so that the next roll cannot be paid.
        Wallet.Economy.RemoveItem("Dice".GetEconomyItem(Owned("Dice"))!);
        Tap("Roll");
        Player.WaitFor("Not enough dice");
        // The order matters here: the gifts, which cost nothing, stand before both offers that are
        // sold.
        Assert.Equal(["TeamGiftsBanner", "CityOfferProduct", "TeamOfferProduct"],
            Scene.First<BannerOffersHUDView>(hidden: false)!.ShopItemCells.GetItemViews().Select(it => it.TypeName));
        Tap("Take");
        Player.WaitFor("Collect all");
    }

    [Fact]
    public void A_gift_that_cannot_be_collected_says_so_and_stays()
    {
        AdaFounds(open: true);
        OpenChat();
        PutGifts(1);
        Player.Tap(Chat.RequestButton);
        Tap("Gifts");
        Player.WaitFor("Collect all");
        Assert.Equal(["Dice"], BalancesInView);
        var dice = Owned("Dice");
        ExpectError("");
        WaitFor(world => world.Stop());
        Player.Tap("Collect all");
        WaitForWord("That didn't get through. Try again.");
        // The popup has also asked for the list of gifts, and gives up later.
        Player.Wait(5);
        NextRefresh();
        Assert.Equal(dice, Owned("Dice"));

        WaitFor(world => world.Run());
        Tap("Collect all");
        // It is the same gift as before the outage, and it pays its one die now.
        Loop.StepUntil(() => Owned("Dice") == dice + 1);
    }

    /// <summary>
    /// If the player's data is not stored, the die is forgotten with the killed game and the gift
    /// has to be offered again. If only the claim is lost, the die is stored already and the gift
    /// must not be offered a second time. Both ways end with one die more.
    /// </summary>
    [Theory]
    [InlineData("player-data", true)]
    [InlineData("life-claim", false)]
    public void A_game_that_is_killed_after_a_gift_neither_loses_nor_doubles_it(string lost, bool comesAgain)
    {
        AdaFounds(open: true);
        PutGifts(1);
        // Read anew by the line through the closure, so calls start to fail only when this turns
        // true, after the game has begun and the offers are open.
        var isLost = false;
        using var line = BeginOnBadLine(() => isLost, lost);
        Player.WaitFor("Roll");
        var dice = Owned("Dice");
        OpenOffers();
        isLost = true;
        Collect();

        Begin();
        Player.WaitFor("Roll");
        OpenOffers();
        Assert.Equal(comesAgain, Player.Sees("Take"));
        if (comesAgain)
            Collect();
        Assert.Equal(dice + 1, Owned("Dice"));
        // The gift has to be gone in both cases, also where the first claim never got through.
        Store(documents => Assert.Empty(documents.Find(new(Server.Gifts.Collection))));

        void Collect()
        {
            Tap("Take");
            Tap("Collect all");
            Assert.Equal(dice + 1, Owned("Dice"));
        }
    }

    [Fact]
    public void A_die_that_did_not_arrive_can_be_sent_again()
    {
        var id = AdaFounds(open: true);
        Do(() => Teams.SendMessage(id, new() { MessageType = TeamChatMessageType.Request }));
        Play("Ben");
        Do(() => Teams.JoinTeam(id));
        OpenChat();
        ExpectError("");
        // The service enters him in the request all the same, but takes no gift from him.
        SetMembership(null);
        Tap("Send dice");
        NextRefresh();
        // Back in the team, he sends again. The request knows him already, so it must read 1/5 and
        // not 2/5, with a single gift stored.
        SetMembership(id);
        Tap("Send dice");
        NextRefresh();
        Assert.True(Player.Sees("Sent") && Player.Sees("1/5"));
        Store(documents => Assert.Single(documents.Find(new(Server.Gifts.Collection))));

        void SetMembership(string? team) =>
            Store(documents => new Server.Shelf<Server.Membership>(documents, Server.Membership.Collection).Put(PlayerIds["Ben"], new(team)));
    }

    /// <summary>
    /// A counter is in view only if it is shown and its state changer is switched on as well;
    /// either one alone is not enough.
    /// </summary>
    static IEnumerable<string> BalancesInView =>
        from counter in Scene.First<CurrencyHUDView>()!.CurrencyItemPool.GetItemViews()
        where counter.Shown && counter.VisibleStateChanger!.CurrentState
        select counter.TypeName;

    void OpenOffers()
    {
        PlayUpright();
        Tap("Shop");
        Tap("Offers");
    }

    /// <summary>
    /// Looks through the current scene for a label with exactly this text, without asking whether
    /// the label is shown.
    /// </summary>
    void WaitForWord(string text) => Loop.StepUntil(() => Scene.Current.FindAll<Label>().Any(label => label.Text == text), what: text);

    void PutGifts(int count) => Store(documents =>
    {
        for (var i = 0; i < count; i++)
        {
            // The id is the key it is stored under, so a fresh one for each gift keeps them from
            // overwriting one another.
            var gift = new Server.Gift(Server.Accounts.NewId(), PlayerIds["Ada"], "mate", new("mate", "Mate", "0;0", 0), i);
            new Server.Shelf<Server.Gift>(documents, Server.Gifts.Collection).Put(gift.Id, gift);
        }
    });
}

using Wendlow;

namespace Tests.Home;

/// One finished city is one ticket, and one ticket is one new board.
public sealed class TicketTests : HomeGame
{
    static int Boards => WendlowUserDataManager.CurrentJourney.CompletedBoards.Count;

    [Fact]
    public void A_ticket_that_never_came_is_there_at_the_next_start_and_only_one()
    {
        ExpectError("FAILSAFE");
        BeginAtHome();
        ClaimLevels();
        HelpEverybody();
        for (var start = 0; start < 2; start++)
        {
            SaveAndBegin();
            Player.WaitFor("Fly on!");
            Assert.Equal(1, Owned("TravelTicket"));
        }
        AssertChanged("TravelTicket", Items.TravelTicket.Create(0), Items.TravelTicket.Create(1));
        var offered = WendlowUserDataManager.CurrentJourney.NextCityIds;
        Assert.Equal(4, offered.Except([1]).Count());
        AssertChanged("CurrentJourney.NextCityIds", Array.Empty<int>(), offered);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void A_second_ticket_is_given_only_where_cities_are_bought(bool forSale, int tickets)
    {
        BeginAtHome();
        if (forSale)
            SellCities();
        // What changes while a city is on the table counts for the next one.
        SetRemote("PurchaseCityEnabled", forSale ? "false" : "true");
        SetRemote("OpenWorldMapAfterTicket", "false");
        Loop.Run(HomeScreen.UnlockNextCity);
        Loop.Run(HomeScreen.UnlockNextCity);
        Assert.Equal((tickets, false), (Owned("TravelTicket"), HomeScreen.DisableTabActivation));
    }

    [Fact]
    public void A_ticket_becomes_a_board_at_once_and_without_one_nothing_happens()
    {
        BeginAtHome();
        var rome = HomeScreen.GetNextLockedCity()!;
        Loop.Run(() => HomeScreen.UnlockNewCityWithConfig(rome));
        Assert.Equal(1, Boards);

        SetBalance(Items.TravelTicket, 2);
        var flight = HomeScreen.UnlockNewCityWithConfig(rome);
        Assert.Equal((1, 2), (Owned("TravelTicket"), Boards));
        Loop.StepUntil(() => flight.IsCompleted);
        Assert.Equal((1, 2, rome), (Owned("TravelTicket"), Boards, HomeScreen.GetCurrentCity()));
    }

    [Fact]
    public void A_board_that_fails_to_load_is_tried_again()
    {
        BeginAtHome();
        ExpectError("could not be laid out");
        ExpectError("WorldMapViewController failed");
        ExpectError("An action of a screen failed");
        var rome = HomeScreen.GetNextLockedCity()!;
        var shop = HomeScreen.ShopScreen;
        HomeScreen.ShopScreen = null!;
        Loop.Logged += line =>
        {
            if (line.ToString().Contains("could not be laid out"))
                HomeScreen.ShopScreen = shop;
        };
        SetBalance(Items.TravelTicket, 1);
        var flight = HomeScreen.UnlockNewCityWithConfig(rome);
        Loop.StepUntil(() => flight.IsCompleted);
        Player.WaitFor("Roll");
        Assert.Equal((rome, rome), (HomeScreen.GetCurrentCity(), BoardController.CurrentCityConfig));
    }

    [Fact]
    public void An_earlier_city_pays_as_it_did_and_rewards_stay_those_of_the_newest()
    {
        BeginAtHome();
        var cities = HomeScreen.GetCityConfigs();
        foreach (var city in new[] { cities[1], cities[2], cities[0], cities[0] })
            Loop.Run(() => HomeScreen.VisitCity(city));
        Assert.Equal((3, cities[0], cities[2]), (Boards, HomeScreen.GetCurrentCity(), HomeScreen.GetCurrentProgressCity()));
        Assert.Equal(cities[0].CashScale, Wallet.Economy.GetItemFactoryScale("Cash"));
        Assert.Equal(cities[2].CashScale, Wallet.Economy.GetProgressItemFactoryScale("Cash"));
    }
}

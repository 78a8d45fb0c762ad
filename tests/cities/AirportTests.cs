/*
 * Checks the airport, where a travel ticket is exchanged for the next city. Two tests play the
 * whole way there, from the tab of the city to the welcome in the new one; the others enter
 * through Open, which sets the tickets and skips the introduction. Tickets and completed boards
 * are compared together, because a trip has to change both and a visit without a trip neither.
 * Boards starts at 1, as the first city counts already.
 */
using Tests.Home;
using Wendlow;

namespace Tests.Cities;

public sealed class AirportTests : HomeGame
{
    static ChooseDestinationView Airport => Scene.First<ChooseDestinationView>()!;
    static int Boards => WendlowUserDataManager.CurrentJourney.CompletedBoards.Count;

    /// <summary>
    /// The same two cities in the opposite order give another gate, so the direction of the trip
    /// matters.
    /// </summary>
    [Theory]
    // Drawn from the ids of both cities by a fixed formula, so a trip keeps its gate.
    [InlineData(12, 7, "C13")]
    [InlineData(7, 12, "D19")]
    public void A_trip_has_its_gate(long to, long from, string gate) => Assert.Equal(gate, ChooseDestinationDisplayItemView.GetGateNumber(to, from));

    [Fact]
    public void One_ticket_takes_her_to_the_city_of_her_choice()
    {
        BeginAtHome();
        SellCities();
        ClaimLevels();
        HelpEverybody();
        SetBalance(Items.TravelTicket, 1);
        Player.Tap("City");
        Player.Tap("To the airport");
        Player.Tap(Terms.Get("Onboarding/GotIt"));
        Player.Wait(1);
        // A new draw is offered only when more than five cities are left to visit.
        var moreThanOneDraw = WendlowManager.Cities.Count - Boards > 5;
        // The screen opens on the card with index 2, so one step to the left selects index 1.
        Assert.Equal((2, moreThanOneDraw), (Airport.GetClosestItemIndex(0), Airport.RespinButton.Shown));

        Player.Tap(Airport.LeftButton);
        Player.Wait(1);
        var card = Airport.Cards.Single(it => it.GetItem().Index == 1);
        // The card in the middle is shown at full scale, which tells that the step has ended and
        // this card is the selected one.
        Assert.Equal((2, 1f), (card.GetItem().CityIndex, MathF.Round(card.ContentRectTransform.Scale.X, 2)));
        Player.Tap(card);
        // The ticket is gone and the new board counted right after the tap, before the flight is
        // over.
        Assert.Equal((0, 2), (Owned("TravelTicket"), Boards));

        Player.WaitFor("Welcome to");
        Player.WaitFor("Roll");
        Assert.Equal((HomeScreen.GetCityConfigs()[2], 2), (HomeScreen.GetCurrentCity(), Boards));
        Assert.Equal(1, Owned("CitiesTravelledToTracker"));
    }

    [Fact]
    public void A_city_bought_from_the_list_takes_its_price_and_one_ticket_and_she_flies_there()
    {
        BeginAtHome();
        SellCities();
        ClaimLevels();
        HelpEverybody();
        SetBalance(Items.TravelTicket, 2);
        SetBalance(Items.Cash, 5000);
        var city = HomeScreen.GetCityConfigs()[2];
        Player.Tap("City");
        Player.Tap(Terms.Get("HelpCityPerson/ChooseCity"));
        Player.WaitFor("Popularity");
        Player.Wait(0.5f);
        Player.Tap(Scene.First<PurchaseCityView>()!.ScrollerPool.CellViews.Single(cell => cell.City == city).PurchaseButton);

        Player.WaitFor("Welcome to");
        // The price takes all of the 5000 cash, and one of the two tickets remains.
        Assert.Equal((city, 2, 1, 0), (HomeScreen.GetCurrentCity(), Boards, Owned("TravelTicket"), Owned("Cash")));
    }

    [Fact]
    public void A_dragged_card_comes_to_rest_in_the_middle_and_closing_costs_nothing()
    {
        PlayUpright();
        var trip = Open(tickets: 1);
        var from = Airport.ScrollRect.Box.Center;
        // Dragging to the right brings the card on the left, index 1, towards the middle. Three
        // seconds then let the row come to rest.
        Player.Drag(from, from + new Vector2(420, 0), frames: 120);
        Player.Wait(3);
        // The window lies to the right of the start of the row by as much as the row is shifted to
        // the left, hence the minus sign.
        Assert.Equal(Airport.GetClosestItemPosition(0), -Airport.ScrollRect.Window.Left, 0.1f);
        Assert.True(Airport.DestinationItemPoolDisplay.GetItemViews()[1].SelectedStateChanger.CurrentState);

        Player.Tap(Airport.CloseButton);
        Loop.StepUntil(() => trip.IsCompleted);
        Assert.Equal((1, 1), (Owned("TravelTicket"), Boards));
    }

    [Fact]
    public void Without_a_ticket_there_are_no_cards_but_a_way_to_the_locals()
    {
        Open(tickets: 0).Forget();
        Assert.Empty(Airport.Cards);

        Player.Tap("To the locals");
        Loop.StepUntil(() => HomeScreen.CurrentController == HomeScreen.LocalsTab);
        Assert.Equal(1, Boards);
    }

    [Fact]
    public void A_new_draw_spins_the_board_and_in_the_list_of_the_draw_a_visited_city_is_closed()
    {
        Open(tickets: 1).Forget();
        Airport.Draws.Active = true;
        Player.Tap(Airport.RespinButton);
        Player.Wait(1);
        // One second after the tap the letters of the board are still turning, so the word cannot
        // be read yet.
        Assert.False(Player.Sees("Boarding"));
        Player.Wait(9);
        Assert.False(Airport.AllDestinationsStateChanger.CurrentState);
        Player.Tap(Airport.AllDestinationsButton);
        Player.Wait(2);

        Player.Tap("Lucky draw");
        Player.Wait(2);
        // The row opens on a city that is not closed, so its index is also the number of steps to
        // the left that lead to card 0, the visited one.
        var opening = Airport.GetClosestItemIndex(0);
        Assert.False(Airport.Cards.Single(card => card.GetItem().Index == opening).GetItem().IsClosed);
        for (var i = 0; i < opening; i++)
        {
            Player.Tap(Airport.LeftButton);
            Player.Wait(1);
        }
        Player.Tap(Airport.Cards[0]);
        // Tapping the closed city costs no ticket and starts no trip.
        Assert.Equal((1, 1), (Owned("TravelTicket"), Boards));
        Assert.Contains(Airport.Cards[0].FindAll<PushButton>(), button => button is { Shown: true, Enabled: false });
    }

    [Fact]
    public void Whoever_has_been_everywhere_is_told_so()
    {
        BeginAtHome();
        WendlowUserDataManager.CurrentJourney.AddAllBoardsToSaveData(HomeScreen.GetCityConfigs());
        // Marked as seen so that the introduction does not cover the message.
        WendlowUserDataManager.SeenChooseDestinationOnboarding = true;
        HomeScreen.OpenAirport().Forget();
        Player.WaitFor("You have been everywhere");
        Assert.Empty(Airport.Cards);
    }

    /// <summary>
    /// Opens the airport with the given number of tickets and waits until its cards have settled.
    /// The task it returns ends only when the screen is left, so a caller either waits for that
    /// after closing or forgets it.
    /// </summary>
    Task Open(int tickets)
    {
        BeginAtHome();
        SetBalance(Items.TravelTicket, tickets);
        WendlowUserDataManager.SeenChooseDestinationOnboarding = true;
        var trip = HomeScreen.OpenAirport();
        Player.Wait(2);
        return trip;
    }
}

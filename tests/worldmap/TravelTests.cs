using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Worldmap;

public sealed class TravelTests : WholeGame
{
    static string Here => WendlowUserDataManager.GetCurrentCityConfig().CityName;

    static WorldMapView Map => Scene.First<WorldMapView>()!;

    [Fact]
    public void A_newcomer_flies_in_over_the_map_and_does_so_again_if_the_game_closes_on_the_way()
    {
        Begin();
        Player.WaitFor("One world.");
        SaveAndBegin();
        Player.WaitFor("One world.");
        Player.WaitFor("Welcome to");
        Player.WaitFor("Roll");
        SaveAndBegin();
        Player.WaitFor("Roll");
        Assert.Null(Scene.First<WorldMapView>());
    }

    [Fact]
    public void A_ticket_leads_to_the_next_city_and_from_there_the_player_can_go_back()
    {
        BeginAtHome();

        // Without a ticket there is only something to look at.
        OpenMap();
        Player.WaitFor("Stay in Paris");
        TapPin("Rome");
        Player.WaitFor("Help all in Paris first");
        Assert.False(Map.UI.FlyButton.Usable);
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Assert.Equal("Paris", Here);

        EconomyManager.Instance.Economy.AddItem("TravelTicket".GetItemFactory()!.Create(1));
        OpenMap();
        Player.Tap("Fly!");
        Player.WaitFor("Roll");
        Assert.Equal(("Rome", 0), (Here, "TravelTicket".GetEconomyItem()!.Amount));
        Player.Tap("Roll");
        Loop.StepUntil(() => WendlowUserDataManager.CurrentJourney.SaveDataForCity(2)!.PlayerTileIndex > 0);

        SaveAndBegin();
        Player.WaitFor("Roll");
        Assert.Equal("Rome", Here);
        OpenMap();
        Player.WaitFor("Stay in Rome");
        TapPin("Paris");
        Player.Tap("Visit Paris");
        // Whoever is in a hurry taps.
        Loop.StepUntil(() => Scene.First<FastForward>() != null);
        Player.Tap(Vector2.Zero);
        Assert.Equal(10, Game.Speed);
        Player.WaitFor("Roll");
        Assert.Equal(("Paris", 1), (Here, Game.Speed));
    }

    [Fact]
    public void Whoever_has_paid_is_in_the_new_city_even_if_the_game_closes_on_the_way()
    {
        Begin();
        Player.WaitFor("Roll");
        EconomyManager.Instance.Economy.AddItem("TravelTicket".GetItemFactory()!.Create(1));
        OpenMap();
        Player.Tap("Fly!");
        Loop.StepUntil(() => Scene.First<FastForward>() != null);
        SaveAndBegin();
        Player.WaitFor("Roll");
        Assert.Equal(("Rome", 0), (Here, "TravelTicket".GetEconomyItem()!.Amount));
        Player.Tap("City");
        Player.WaitFor("Ticket to London");
    }

    void OpenMap() => Player.Tap(Scene.First<HomeTabView>()!.WorldButton);

    void TapPin(string city)
    {
        var pin = Map.Locations.First(it => it.CityConfig.CityName == city);
        Player.Tap(Camera.Main!.ToCanvas(pin.WorldPosition)!.Value);
    }
}

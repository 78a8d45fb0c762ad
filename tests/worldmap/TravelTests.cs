using Tallymar;
using Tests.Service;
using Wendlow;

namespace Tests.Worldmap;

public sealed class TravelTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly List<LogLine> _errors = [];

    public TravelTests()
    {
        _player = new(_loop);
        _loop.Logged += line =>
        {
            if (line.Level == LogLevel.Error)
                _errors.Add(line);
        };
    }

    public void Dispose() => _loop.Dispose();

    static string Here => WendlowUserDataManager.GetCurrentCityConfig().CityName;

    [Fact]
    public async Task A_ticket_leads_to_the_next_city_and_from_there_the_player_can_go_back()
    {
        await using var world = await World.Start();
        _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() => Task.FromResult(world.Connection))));
        _player.WaitFor("Roll");

        // Without a ticket there is only something to look at.
        OpenMap();
        _player.WaitFor("Stay in Paris");
        TapPin("Rome");
        _player.WaitFor("Help all in Paris first");
        Assert.False(Map.UI.FlyButton.Usable);
        _player.Strike(Key.Escape);
        _player.WaitFor("Roll");
        Assert.Equal("Paris", Here);

        EconomyManager.Instance.Economy.AddItem("TravelTicket".GetItemFactory()!.Create(1));
        OpenMap();
        _player.Tap("Fly!");
        _player.WaitFor("Roll");
        Assert.Equal(("Rome", 0), (Here, "TravelTicket".GetEconomyItem()!.Amount));
        _player.Tap("Roll");
        _loop.StepUntil(() => WendlowUserDataManager.CurrentJourney.SaveDataForCity(2)!.PlayerTileIndex > 0);

        _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() => Task.FromResult(world.Connection))));
        _player.WaitFor("Roll");
        Assert.Equal("Rome", Here);
        OpenMap();
        _player.WaitFor("Stay in Rome");
        TapPin("Paris");
        _player.Tap("Visit Paris");
        // Whoever is in a hurry taps.
        _loop.StepUntil(() => Scene.First<FastForward>() != null);
        _player.Tap(Vector2.Zero);
        Assert.Equal(10, Game.Speed);
        _player.WaitFor("Roll");
        Assert.Equal(("Paris", 1), (Here, Game.Speed));
        Assert.Empty(_errors);
    }

    static WorldMapView Map => Scene.First<WorldMapView>()!;

    void OpenMap() => _player.Tap(Scene.First<HomeTabView>()!.MapButton);

    void TapPin(string city)
    {
        var pin = Map.Locations.First(it => it.CityConfig.CityName == city);
        _player.Tap(Camera.Main!.ToCanvas(pin.WorldPosition)!.Value);
    }
}

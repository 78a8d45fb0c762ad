namespace Wendlow;

/// From city to city.
partial class HomeViewController
{
    public WorldMapViewController WorldMapScreen { get; set; } = null!;

    /// Covers the window while another city is laid out.
    public ViewLoader LoadingViewLoader { get; } = ViewLoader.Template(() => new CloudsView());

    /// The player has not come to her first city yet, or the game was closed on the way.
    public static bool IsNewcomer => WendlowUserDataManager.WasFirstStart;

    CloudsView Clouds => LoadingViewLoader.GetView<CloudsView>()!;

    /// Whoever has made everybody in the newest city happy may fly on. She gets one ticket, however often this is asked.
    public void GiveTicket(CityConfig city)
    {
        var economy = Wallet.Economy;
        if (city == WendlowUserDataManager.GetProgressionCityConfig() && city.LocalsCompleted() && WendlowUserDataManager.GetNextLockedCity() != null
            && !economy.CanRemove(Items.TravelTicket.Create(1)))
            Wallet.Earn(Items.TravelTicket.Create(1), "City completed");
    }

    /// Flies to the next city. The map takes the ticket.
    public Task UnlockNextCity() =>
        WendlowUserDataManager.GetNextLockedCity() is { } next && Wallet.Economy.CanRemove(Items.TravelTicket.Create(1))
            ? OpenWorldMap(next)
            : Task.CompletedTask;

    /// Back to where the journey goes on.
    public Task FlyBack() => OpenWorldMap(WendlowUserDataManager.GetProgressionCityConfig());

    /// The player looks round and may fly somewhere; with a target she flies there at once. Afterwards she is on the board of the city in which she has landed.
    public async Task OpenWorldMap(CityConfig? travelTarget = null)
    {
        await Clouds.Show(default);
        await PublicSuspend(() => Travel(() => WorldMapScreen.Init(travelTarget)));
    }

    /// The first time the player comes in over the map of the world.
    async Task BeginJourney()
    {
        await Travel(WorldMapScreen.InitGameStart);
        WendlowUserDataManager.WasFirstStart = false;
    }

    /// Neither the clouds nor an empty table stay behind, whatever happens on the way.
    async Task Travel(Func<Task> prepare)
    {
        try
        {
            var before = WendlowUserDataManager.GetCurrentCityConfig();
            await prepare();
            Board.IsOnTable = false;
            await Stack.Push(WorldMapScreen);
            if (WendlowUserDataManager.GetCurrentCityConfig() is var city && city != before)
                await LoadVisitedBoard(city);
            Board.IsOnTable = true;
            await ChangeTab(DefaultTab!, animated: true);
            await Land();
        }
        finally
        {
            Board.IsOnTable = true;
            await Clouds.Hide(default);
        }
    }

    /// Who comes to a city for the first time sees it rise.
    async Task Land()
    {
        var city = WendlowUserDataManager.GetCurrentCityConfig();
        if (WendlowUserDataManager.CurrentJourney.SaveDataForCity(city.CityId) is not { } board || !(board.NewCity || IsNewcomer))
            return;
        board.NewCity = false;
        WendlowUserDataManager.SetDirty().Forget();
        var arrival = Board.PlayArrival();
        await Clouds.Hide(default);
        await Task.WhenAll(arrival, Scene.Current.Add(new WelcomeView(city)).Play());
    }
}

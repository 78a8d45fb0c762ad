namespace Wendlow;

/// From city to city.
partial class HomeViewController
{
    public WorldMapViewController WorldMapScreen { get; set; } = null!;

    /// Covers the window while another city is laid out.
    public ViewLoader LoadingViewLoader { get; } = ViewLoader.Template(() => new CloudsView());

    /// Whoever has made everybody in the newest city happy may fly on. She gets one ticket, however often this is asked.
    public void GiveTicket(CityConfig city)
    {
        var economy = EconomyManager.Instance.Economy;
        if (city == WendlowUserDataManager.GetProgressionCityConfig() && city.LocalsCompleted() && WendlowUserDataManager.GetNextLockedCity() != null
            && !economy.CanRemove(Items.TravelTicket.Create(1)))
            economy.AddItem(Items.TravelTicket.Create(1));
    }

    /// Flies to the next city. The map takes the ticket.
    public Task UnlockNextCity() =>
        WendlowUserDataManager.GetNextLockedCity() is { } next && EconomyManager.Instance.Economy.CanRemove(Items.TravelTicket.Create(1)) ? OpenWorldMap(next) : Task.CompletedTask;

    /// Back to where the journey goes on.
    public Task FlyBack() => OpenWorldMap(WendlowUserDataManager.GetProgressionCityConfig());

    /// The player looks round and may fly somewhere; with a target she flies there at once. Afterwards she is on the board of the city in which she has landed.
    public async Task OpenWorldMap(CityConfig? travelTarget = null)
    {
        var clouds = LoadingViewLoader.GetView<CloudsView>()!;
        await clouds.Show(default);
        try
        {
            await PublicSuspend(async () =>
            {
                await WorldMapScreen.Init(travelTarget);
                Board.IsOnTable = false;
                if (await Stack.Push(WorldMapScreen) is { } destination)
                    await LoadVisitedBoard(destination);
                Board.IsOnTable = true;
                await ChangeTab(DefaultTab!, animated: false);
                await Land(clouds);
            });
        }
        finally
        {
            Board.IsOnTable = true;
            await clouds.Hide(default);
        }
    }

    /// Who comes to a city for the first time sees it rise.
    async Task Land(CloudsView clouds)
    {
        var city = WendlowUserDataManager.GetCurrentCityConfig();
        if (WendlowUserDataManager.CurrentJourney.SaveDataForCity(city.CityId) is not { NewCity: true } board)
            return;
        board.NewCity = false;
        WendlowUserDataManager.SetDirty();
        var arrival = Board.PlayArrival();
        await clouds.Hide(default);
        await Task.WhenAll(arrival, Scene.Current.Add(new WelcomeView(city)).Play());
    }
}

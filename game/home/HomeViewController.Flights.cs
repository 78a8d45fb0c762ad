namespace Wendlow;

/// Over the map of the world to another city. The clouds close, the map takes the table's place, and the clouds open on a board again.
partial class HomeViewController
{
    /// Seconds for which the landing is under way before the clouds part.
    const float LandingLead = 0.2f;

    public WorldMapViewController WorldMapScreen { get; set; } = null!;

    /// Flies to the city for a ticket. It is hers as soon as the ticket is gone, whatever happens on the way.
    public async Task UnlockNewCityWithConfig(CityConfig? result)
    {
        if (result == null || !Wallet.Spend(Items.TravelTicket.Create(1), "Travel"))
            return;
        SetDestination(result);
        (Journey.SaveDataForCity(result.CityId) ?? AddBoard(result, isNewCity: true)).NewCity = true;
        DisableTabActivation = true;
        try
        {
            await ChangeTab(HomeViewTabViewController, animated: true);
            await Fly(() => WorldMapScreen.Init(result, countsAsVisit: true));
        }
        finally
        {
            DisableTabActivation = false;
        }
    }

    /// The player chooses her next city, and flies there.
    public async Task OpenAirport()
    {
        if (Journey.NextCityIds.Count == 0)
            Journey.DrawNextCityIds(GetCityConfigs());
        var airport = Assets.Cities.AirportScreen;
        airport.Init(_currentProgressCityConfig!, GetCityConfigs(), CityImageCache, showAnimation: true);
        if (await Stack.Push(airport) is not { } chosen)
            return;
        SetDestination(chosen);
        await Fly(() => WorldMapScreen.Init(chosen));
    }

    /// Back to where the journey goes on.
    public Task FlyBack() => Fly(() => WorldMapScreen.Init(_currentProgressCityConfig!));

    /// With a target the player flies there. Without one a ticket takes her to the next city, if the game chooses her cities; otherwise she looks round.
    public Task OpenWorldMap(CityConfig? travelTarget = null) => Fly(() =>
    {
        WorldMapScreen.Init(unlock: travelTarget == null && Tickets > 0, PurchaseCityEnabled);
        if (travelTarget != null)
            WorldMapScreen.Init(travelTarget);
    });

    async Task Fly(Action chooseMode)
    {
        await LoadingView.Show(default);
        await PublicSuspend(() => FlightStep(chooseMode));
        await TriggerJobsAvailable(Token);
    }

    /// Neither the clouds nor an empty table stay behind, whatever happens on the way.
    async Task FlightStep(Action chooseMode)
    {
        try
        {
            await PrepareMap();
            chooseMode();
            UnloadCity();
            await Stack.Push(WorldMapScreen);
            Token.ThrowIfCancellationRequested();
            await EnsureBoard(keepClouds: true);
            await ChangeTab(HomeViewTabViewController, animated: true);
            await LandIfNew();
        }
        finally
        {
            await LoadingView.Hide(default);
        }
    }

    Task PrepareMap() => WorldMapScreen.Init(CityAudioCache, _currentCityConfig, _progressionPath, GetCityConfigs());

    /// The first time in a city she is welcomed there. Whoever closes the game meanwhile is welcomed again.
    async Task LandIfNew()
    {
        if (Journey.SaveDataForCity(_currentCityConfig!.CityId) is not { NewCity: true } board)
            return;
        await Guard.Await("The landing failed.", () => Land(firstStart: false));
        board.NewCity = false;
        Assets.Quests.CitiesTravelledToTracker.TriggerQuests();
        WendlowUserDataManager.SetDirty().Forget();
    }

    async Task Land(bool firstStart)
    {
        var arrival = AirplaneBoardArrival(Token, firstStart);
        await Game.Seconds(LandingLead, Token).Quiet();
        await LoadingView.Hide(default);
        await arrival;
    }
}

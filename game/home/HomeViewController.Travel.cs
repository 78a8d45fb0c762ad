namespace Wendlow;

/// From city to city.
partial class HomeViewController
{
    const float TicketFlight = 1.5f;

    /// Milliseconds for which the landing is under way before the clouds part.
    const int LandingLead = 200;

    public WorldMapViewController WorldMapScreen { get; set; } = null!;
    public LocalsIntroductionViewController LocalsIntroduction { get; set; } = null!;

    /// Covers the window while another city is laid out.
    public ViewLoader LoadingViewLoader { get; } = ViewLoader.Template(() => new LoadingView());

    /// The player chooses her next city herself.
    internal static bool PurchaseCityEnabled => FirebaseManager.GetRemoteConfigBoolValue("PurchaseCityEnabled");

    LoadingView LoadingView => LoadingViewLoader.GetView<LoadingView>()!;

    int Tickets => _economy.AmountOf(Items.TravelTicket);

    /// Everybody in the city is happy: the player gets her ticket, and sees it fly to the map.
    public async Task UnlockNextCity()
    {
        var choosesHerself = PurchaseCityEnabled;
        DisableTabActivation = true;
        try
        {
            if (choosesHerself || Tickets < 1)
                GiveTicket();
            if (choosesHerself)
                return;
            await ChangeTab(HomeViewTabViewController, animated: true);
            await EconomyManager.Instance.AnimateCollection(Items.TravelTicket.Create(1), View.GetCenterTransform(), default, Token, TicketFlight,
                onComplete: HomeViewTabViewController.UpdateUI);
            if (FirebaseManager.GetRemoteConfigBoolValue("OpenWorldMapAfterTicket"))
                await OpenWorldMap(null);
        }
        finally
        {
            DisableTabActivation = false;
        }
    }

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
            await OpenWorldMap(result);
        }
        finally
        {
            DisableTabActivation = false;
        }
    }

    /// Back to where the journey goes on.
    public Task FlyBack() => OpenWorldMap(_currentProgressCityConfig);

    /// The player looks round and may fly somewhere; with a target she flies there at once. Afterwards she is on the board of the city in which she has landed.
    public async Task OpenWorldMap(CityConfig? travelTarget = null)
    {
        await LoadingView.Show(default);
        await PublicSuspend(() => Fly(travelTarget));
        await TriggerJobsAvailable(Token);
    }

    public Task VisitCity(CityConfig itemCityConfig)
    {
        Board.StopCityAudio();
        SetDestination(itemCityConfig);
        return LoadVisitedBoard(itemCityConfig);
    }

    /// The city rises out of the table and welcomes the player.
    public Task AirplaneBoardArrival(CancellationToken token, bool firstStart) => Task.WhenAll(View.Hide(token), Board.BoardGame.PlayerArriveAnimation(
        Token, firstStart, firstStart ? () => IntroduceCity(first: true) : null, firstStart ? null : () => IntroduceCity(first: false)));

    /// After the first welcome it is the start that brings the buttons.
    Task IntroduceCity(bool first)
    {
        LocalsIntroduction.Init(_currentCityConfig!, View.TabBar.GetTabButton(GetTabControllerIndex(LocalsTab)), CityImageCache, first);
        LocalsIntroduction.ActivateUI = first ? null : () => ActivateUI().Forget();
        return Stack.Push(LocalsIntroduction);
    }

    void GiveTicket() => Wallet.Earn(Items.TravelTicket.Create(1), "City completed");

    static void SetDestination(CityConfig city)
    {
        var isNewest = Journey.CompletedBoards.LastOrDefault()?.BoardId == city.CityId;
        if (isNewest)
            Log.Info("Travelling back to current");
        WendlowUserDataManager.CurrentCityId = isNewest ? 0 : city.CityId;
    }

    /// Neither the clouds nor an empty table stay behind, whatever happens on the way.
    async Task Fly(CityConfig? target)
    {
        try
        {
            await WorldMapScreen.Init(target);
            await ShowMap();
            if (WendlowUserDataManager.GetCurrentCityConfig() is var city && city != _currentCityConfig)
                await TryLoadBoard(city);
            await EnsureBoard();
            await ChangeTab(HomeViewTabViewController, animated: true);
            if (Journey.SaveDataForCity(_currentCityConfig!.CityId) is not { NewCity: true } board)
                return;
            board.NewCity = false;
            WendlowUserDataManager.SetDirty().Forget();
            await Land(firstStart: false);
        }
        finally
        {
            await LoadingView.Hide(default);
        }
    }

    async Task ShowMap()
    {
        Board.IsOnTable = false;
        try
        {
            await Stack.Push(WorldMapScreen);
        }
        finally
        {
            Board.IsOnTable = true;
        }
    }

    async Task Land(bool firstStart)
    {
        var arrival = AirplaneBoardArrival(Token, firstStart);
        await Game.Delay(LandingLead, Token).Quiet();
        await LoadingView.Hide(default);
        await arrival;
    }
}

namespace Wendlow;

/// Puts the cities of the journey on the table.
partial class HomeViewController
{
    /// Seconds that loading takes at least, so that the clouds over it do not flicker. The splash has long stood by then.
    const float LeastLoadingTime = 1;
    const float BetweenTries = 1;

    public CityConfigBuilder CityConfigBuilder { get; set; } = null!;
    public MainShopViewController ShopScreen { get; set; } = null!;

    /// Called before each board. Points are counted anew from what the player has done, so there is nothing to put right.
    public void FixExperience() { }

    /// The player is in this city from now on.
    public Task LoadVisitedBoard(CityConfig cityConfig)
    {
        FixExperience();
        WendlowUserDataManager.CurrentCityId = cityConfig.CityId;
        var saved = Journey.SaveDataForCity(cityConfig.CityId) ?? AddBoard(cityConfig, isNewCity: false);
        return LoadBoard(cityConfig, saved, Journey.UnlockOrder(cityConfig.CityId));
    }

    /// `unlockOrder` counts the cities that she had reached before this one. After a failure no city is on the table.
    public async Task LoadBoard(CityConfig cityConfig, BoardSaveData boardSaveData, int unlockOrder)
    {
        Scale(cityConfig, unlockOrder);
        var leastTime = Scene.First<SplashView>() == null ? Game.Seconds(LeastLoadingTime, Game.RunToken, Clock.Real) : Task.CompletedTask;
        UnloadCity();
        var newest = _currentProgressCityConfig = WendlowUserDataManager.GetProgressionCityConfig();
        if (newest != cityConfig)
            Scale(newest, Journey.UnlockOrder(newest.CityId));
        try
        {
            await LoadContent(cityConfig);
            _currentCityConfig = cityConfig;
            SetCashScales(cityConfig, newest);
            ShopScreen.Stock(_economy);
            Board.SetCurrentCityConfig(cityConfig);
            await Board.LoadBoard(Journey, boardSaveData, CityImageCache);
            PurchaseCityEnabled = FirebaseManager.GetRemoteConfigBoolValue(nameof(PurchaseCityEnabled));
            LocalsTab.Init(_economy, cityConfig, PurchaseCityEnabled);
            HomeViewTabViewController.Init(_economy, _questSystem, cityConfig, newest, GetCityConfigs(), CityImageCache);
            Assets.Carousels.BannerOffers.Init(cityConfig);
            Assets.Carousels.BannerShopOffers.Init(cityConfig);
            Board.JobSearchViewController.Init(_economy, cityConfig, CityImageCache);
            Assets.Cities.PassportScreen.Init(GetCityConfigs(), _economy, CityImageCache);
            Assets.Cities.PassportScreen.Init(cityConfig);
            EventFeatureController.CheckInactiveFeatures();
            OfferFeatureController.CheckInactiveFeatures();
            CheckDates();
            if (LocalsTab.AllCityLocalsCompleted && cityConfig == GetLastCity())
                TrackingListener?.OnOutOfContent();

            // Nobody sees the board yet, so nobody sees it stop for a moment.
            App.GiveBackMemory();
            await leastTime;
            if (LocalsTab.AllCityLocalsCompleted && cityConfig == newest && Tickets < 1)
                MakeUpForTicket();
            Items.SurplusCash.Refresh();
        }
        catch
        {
            _currentCityConfig = null;
            ClearTable(cityConfig);
            throw;
        }
    }

    /// A city that could not be laid out gives way to the newest one, which is tried until it stands.
    async Task EnsureBoard(bool keepClouds = false)
    {
        if (_currentCityConfig != null)
            return;
        await LoadingView.Show(default);
        try
        {
            while (!await TryLoadBoard(WendlowUserDataManager.GetProgressionCityConfig()))
                await Game.Seconds(BetweenTries, Token);
        }
        finally
        {
            if (!keepClouds)
                await LoadingView.Hide(default);
        }
    }

    async Task<bool> TryLoadBoard(CityConfig city)
    {
        try
        {
            await VisitCity(city);
            return true;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error($"{city.CityName} could not be laid out.", e);
            return false;
        }
    }

    internal BoardSaveData AddBoard(CityConfig city, bool isNewCity)
    {
        Journey.AddBoardToSaveData(city, isNewCity, clearDrawnCities: isNewCity);
        var saved = Journey.SaveDataForCity(city.CityId)!;
        saved.LandmarkIndex = city.GetCompletedLandmarks(_economy);
        WendlowUserDataManager.ClearCityQuestions();
        return saved;
    }

    void UnloadCity()
    {
        if (_currentCityConfig is not { } city)
            return;
        _currentCityConfig = null;
        Board.StopCityAudio();
        // The city's own content went when she left for the far place.
        ClearTable(TravelledToStarDestination ? _currentStarDestinationConfig : city);
        if (TravelledToStarDestination)
            EndTrip();
        Picture.ForgetUnused();
    }

    void ClearTable(CityConfig? place)
    {
        if (place == null)
            return;
        Log.Info($"Unloading {(place is SpecialDestinationConfig ? "special destination" : "previous city")} config...");
        Board.UnloadAssets();
        place.UnloadContent(CityImageCache, CityAudioCache);
    }

    /// A city can do without its sounds and backdrops; what the service did not tell is asked again at the next visit.
    async Task LoadContent(CityConfig city)
    {
        var backdrops = city.Backdrops == null ? WendlowManager.DataManager.GetLocationBackdrops(city.LocationId) : null;
        if (!city.HasOptions)
            city.SetOptions(await WendlowManager.DataManager.GetBackendLocationOptions(city.LocationId), allOptions: true);
        if (backdrops != null)
            city.Backdrops = await backdrops;
        await city.LoadContent(Assets.Cities.Blur, CityImageCache, CityAudioCache, Game.RunToken);
    }

    void Scale(CityConfig city, int order)
    {
        city.Init(CityConfigBuilder.CashScale(order), CityConfigBuilder.LocalsCashScale(order), onboarding: order == 0,
            CityConfigBuilder.RollsBeforeHelpLocals(order), CityConfigBuilder.RollsBeforeOpenLocals(order));
        city.InitEconomy();
    }

    /// What can be bought is priced by the newest city, wherever the player is.
    void SetCashScales(CityConfig city, CityConfig newest)
    {
        _economy.SetItemScale(Items.Cash.TypeName, city.CashScale);
        _economy.SetProgressItemScale(Items.Cash.TypeName, newest.CashScale);
        _economy.SetItemPriceScale(Items.Cash.TypeName, newest.LocalsCashScale);
        _economy.SetItemPriceScale(Items.SurplusCash.TypeName, newest.LocalsCashScale);
    }

    /// Where she chooses her cities the ticket comes some time after the last step of help, and the game may have closed in between.
    void MakeUpForTicket()
    {
        Log.Error("FAILSAFE: Adding golden ticket to economy");
        GiveTicket();
        Journey.DrawNextCityIds(GetCityConfigs());
    }
}

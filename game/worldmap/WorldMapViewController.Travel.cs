namespace Wendlow;

/// From the city in which the player is to another one. What a new city costs is paid before the aeroplane starts.
partial class WorldMapViewController
{
    bool _countsAsVisit;

    public ProductBundleItemConfig CityPurchaseProduct { get; set; } = null!;

    /// Without a pin at both ends there is nothing to show.
    public async Task AirplaneFlight(CityConfig chosenCityConfig, bool animatePin)
    {
        WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.Travelled, new CityPayload { CityName = chosenCityConfig.CityName }).Forget();
        chosenCityConfig.PreloadAudio(_mainAudioCache).Forget();
        _uiReady = false;
        _activeMapLocation.Location?.ShowLocationDetails(false, PinDetailState.Highlighted);
        _uiView.HideLocationsUI(PanelTime);
        _uiView.HideUI();
        View.WorldMapCamera.MakeRoomForCards(false);
        if (GetWorldMapLocation(_currentCityConfig) is { } from && GetWorldMapLocation(chosenCityConfig) is { } to)
            await View.AirPlaneFlightAnimation(_uiView, from, to, animatePin, default);
        View.WorldMapCamera.SetMusicPosition(Vector3.Zero, active: false);
    }

    /// When the splash closes, a newcomer sees the aeroplane already on its way.
    public async Task GameStartFlight(bool fromDev)
    {
        _uiReady = false;
        _uiView.HideLocationsUI(PanelTime);
        var flight = GetWorldMapLocation(_currentCityConfig) is { } pin ? View.GameStartAnimation(pin) : Task.CompletedTask;
        await Game.Seconds(0.5f);
        if (!fromDev)
            Splash.Close();
        await flight;
        View.WorldMapCamera.SetMusicPosition(Vector3.Zero, active: false);
    }

    void UnlockNextCity()
    {
        _chosenCity = _cityConfigs.First(city => !city.IsUnlocked);
        PayWithTicket(_chosenCity);
        TrackingListener?.OnTravel($"{_chosenCity.LocationId}", chooseDestination: false, fromWorldMap: true, unlockPurchase: false);
        _viewState = ViewState.FlyDirectly;
        _countsAsVisit = false;
    }

    /// Whoever has paid is in the new city, even if the game closes on the way.
    void PayWithTicket(CityConfig city)
    {
        Journey.AddBoardToSaveData(city, setIsNewCity: true, clearDrawnCities: true);
        Wallet.Spend(Home.Items.TravelTicket.Create(1), "Travel");
        WendlowUserDataManager.CurrentCityId = city.CityId;
    }

    /// The statistics have already heard of a city that was unlocked on the map or at the airport.
    Task FlyDirectly(CityConfig city) => Travel(city, animatePin: false, () =>
    {
        if (_countsAsVisit || Journey.SaveDataForCity(city.CityId) is { NewCity: false })
            TrackingListener?.OnVisit($"{city.LocationId}");
    });

    async Task Travel(CityConfig city, bool animatePin, Action report)
    {
        await AirplaneFlight(city, animatePin);
        await Visit(city);
        report();
        EndTravel();
    }

    async Task Decide(WorldMapUILocationItemView card)
    {
        var city = card.CityConfig;
        if (_chooseCityEnabled && card.PurchaseOfferEnabled && !city.IsUnlocked)
            await Buy(card);
        else if (_chooseCityEnabled && card.CanTravelTo && city != _currentCityConfig)
            await TravelByTicket(card);
        else if (card.State == CityRoadmapItemViewState.Unlocked && city == _currentCityConfig)
            Close();
        else if (card.State == CityRoadmapItemViewState.Unlocked)
            await Travel(city, animatePin: false, () => TrackingListener?.OnVisit($"{city.LocationId}"));
    }

    /// The map stays open; the next press on the card flies there.
    async Task Buy(WorldMapUILocationItemView card)
    {
        var city = card.CityConfig;
        var product = CityPurchaseProduct.Create();
        // From now on the compass leads to her choice, even if she cannot pay for it yet.
        _progressionCityConfig = city;
        // This only says why: the purchase itself refuses what she cannot pay.
        if (!Wallet.Economy.CanRemove(product.Price))
            card.PriceItemView.Explain(Terms.Get("WorldMap/TooDear"), scale: 1);
        await WendlowManager.PurchaseProduct(OnPurchased, product, Token, card.LoadingContent);

        Task OnPurchased()
        {
            Journey.AddBoardToSaveData(city, setIsNewCity: true, clearDrawnCities: false);
            _progressionPath.Increment();
            card.SetPurchaseOfferAvailable(false);
            ShowUnlocked(card, CityRoadmapItemViewState.Unlocked);
            TrackingListener?.OnTravel($"{city.LocationId}", _chooseCityEnabled, fromWorldMap: true, unlockPurchase: true);
            GetWorldMapLocation(city)?.SetCurrentState(CityProgressState.InProgress);
            _uiView.Init(_backgroundImageCache, city);
            foreach (var each in Cards)
                each.Refresh();
            ShowPrices();
            return Task.CompletedTask;
        }
    }

    async Task TravelByTicket(WorldMapUILocationItemView card)
    {
        var city = card.CityConfig;
        if (GetWorldMapLocation(city) == null || !Wallet.Economy.CanRemove(Home.Items.TravelTicket.Create(1)))
            return;
        ShowUnlocked(card, CityRoadmapItemViewState.UnlockedAnimated);
        PayWithTicket(city);
        await Travel(city, animatePin: true,
            () => TrackingListener?.OnTravel($"{city.LocationId}", _chooseCityEnabled, fromWorldMap: true, unlockPurchase: false));
    }

    void ShowUnlocked(WorldMapUILocationItemView card, CityRoadmapItemViewState state)
    {
        card.UnlockStateChanger.SetStateAnimated(state, _uiView);
        card.CityProgressStateChanger.SetStateAnimated(CityProgressState.InProgress, _uiView);
    }

    /// When the board fails to load the map ends all the same, or she would be left under the clouds. The home screen tries again.
    async Task Visit(CityConfig city)
    {
        await LoadingView.Show(default);
        // Nothing of the map is seen now, and the board is laid out faster without it.
        View.WorldMapCamera.Camera.On = false;
        try
        {
            await Home.VisitCity(city);
        }
        catch
        {
            EndTravel();
            throw;
        }
    }

    void EndTravel()
    {
        _travelled = true;
        Close();
    }
}

namespace Wendlow;

/// The cities that the map knows: a pin for each, and the cards in the order of the journey.
partial class WorldMapViewController
{
    /// Seconds for what the service may say about the places of the pins; the map can do without.
    const float Patience = 3;

    readonly BackgroundImageCache _backgroundImageCache = new(cacheLocally: true);
    IReadOnlyList<CityConfig> _cityConfigs = [];
    CityConfig _currentCityConfig = null!;
    CityConfig? _progressionCityConfig;
    ProgressionPath _progressionPath = null!;
    AudioCache _mainAudioCache = null!;
    bool _positionsFetched;

    /// Asked for late, since the content is read after the screens are made.
    public Func<Content.WorldLook> Look { get; set; } = null!;

    static JourneyData Journey => WendlowUserDataManager.CurrentJourney;

    IReadOnlyList<WorldMapLocation> Pins => View.LocationViewPool.GetItemViews();
    IReadOnlyList<WorldMapUILocationItemView> Cards => _uiView.LocationsUIViewPool.GetItemViews();

    /// Builds the map ahead, so that the clouds only have to pass.
    public Task Preload(IReadOnlyList<CityConfig> cityConfigs) => Task.WhenAll(ViewLoader.GetView<WorldMapView>()!.Load(Look()), LoadPositions(cityConfigs));

    public async Task Init(AudioCache audioCache, CityConfig? currentCityConfig, ProgressionPath progressionPath, IReadOnlyList<CityConfig> cityConfigs)
    {
        _currentCityConfig = currentCityConfig ?? WendlowUserDataManager.GetCurrentCityConfig();
        _progressionCityConfig = cityConfigs.FirstOrDefault(city => city.IsProgressionCity);
        _progressionPath = progressionPath;
        _cityConfigs = cityConfigs;
        _mainAudioCache = audioCache;
        await Preload(cityConfigs);
        _backgroundImageCache.Clear();
    }

    public WorldMapLocation? GetWorldMapLocation(CityConfig? city) => Pins.FirstOrDefault(pin => pin.CityConfig.CityId == city?.CityId);

    public WorldMapUILocationItemView? GetWorldMapUILocation(CityConfig? city) => Cards.ElementAtOrDefault(GetWorldMapUILocationIndex(city));

    /// −1 for a city without a card.
    public int GetWorldMapUILocationIndex(CityConfig? city) => Cards.ToList().FindIndex(card => card.CityConfig.CityId == city?.CityId);

    async Task LoadPositions(IReadOnlyList<CityConfig> cities)
    {
        if (_positionsFetched)
            return;
        var answer = WendlowManager.DataManager.GetAllWorldmapLocationOptions();
        if (!await answer.Within(Patience) || answer.Result is not { Count: > 0 } options)
            return;
        _positionsFetched = true;
        foreach (var city in cities)
            city.SetOptions(options.Where(option => option.LocationId == city.LocationId), allOptions: false);
    }

    void FillPins(WorldMapView view)
    {
        view.LocationViewPool.SetForEach(_cityConfigs, (city, pin) =>
        {
            pin.Position = MapPlan.Pin(city.WorldMapPosition);
            pin.Init(city, _backgroundImageCache, isTraveling: false);
        });
        var here = GetWorldMapLocation(_currentCityConfig);
        if (!_chooseCityEnabled && here != null)
            view.WorldMapCamera.SetMusicPosition(here.WorldPosition, active: true);
        foreach (var pin in Pins)
            pin.HideNameBehind(_viewState == ViewState.Default ? here : null);
        // Her records may say that she is in this city already, while she has yet to fly there.
        if (_viewState != ViewState.Default)
            GetWorldMapLocation(_viewState == ViewState.GameStart ? _currentCityConfig : _chosenCity)?.ForceSetNotCurrentCity();
    }

    void FillCarousel(IEnumerable<CityConfig> cities)
    {
        var ordered = cities.OrderBy(city => Journey.UnlockOrder(city.CityId) is >= 0 and var order ? order : int.MaxValue);
        _uiView.LocationsUIViewPool.SetForEach(ordered, (city, card) =>
            card.Init(city, unlockXP: 0, canChooseCity: false, _chooseCityEnabled, _backgroundImageCache));
        _uiView.ScrollSnap.Relayout(fromFirst: true);
        ShowPrices();
    }

    void ShowPrices()
    {
        _uiView.ShowsBalance = !Home.AllCitiesUnlocked();
        if (!_chooseCityEnabled)
        {
            _uiView.ShowBalance(Icons.Ticket, Wallet.Economy.AmountOf(Home.Items.TravelTicket));
            return;
        }
        var price = CityPurchaseProduct.Create().Price;
        foreach (var card in Cards)
            card.PriceItemView.Show(Wallet.Economy, price);
        _uiView.ShowBalance(Icons.Cash, price.TypeName.GetEconomyItem()?.Amount ?? 0);
    }
}

namespace Wendlow;

/// The map of the world: the player looks round, chooses a city and flies there. It ends with a city on the table, under the clouds.
/// Tell it the cities first, then what it is opened for, then push it.
public sealed partial class WorldMapViewController : ManagedViewController<WorldMapView>, IHUDFilter
{
    public enum ViewState
    {
        Default = 0,

        /// A ticket is spent on the next city, and the aeroplane sets out.
        Unlock = 1,
        GameStart = 2,
        FlyDirectly = 3,
    }

    const float AmbienceVolume = 0.3f, PanelTime = 0.4f;

    ViewState _viewState;
    WorldmapViewUI _uiView = null!;
    CityConfig? _chosenCity;
    bool _chooseCityEnabled, _uiReady, _travelled;

    public IWorldMapTrackingListener? TrackingListener { get; set; }
    public HomeViewController Home { get; set; } = null!;
    public SplashViewController Splash { get; set; } = null!;
    public ViewLoader UIViewLoader { get; set; } = null!;

    /// The clouds that cover the window while the scene behind them changes. Whoever opens the map has closed them already, or shows the splash.
    public ViewLoader LoadingViewLoader { get; set; } = null!;

    View LoadingView => LoadingViewLoader.GetView<View>()!;

    /// The map shows the one balance that counts here by itself.
    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    /// With `unlock` a ticket takes her to the next city at once. Where she chooses her cities herself, nothing is taken before her choice.
    public void Init(bool unlock, bool chooseCityEnabled)
    {
        _chooseCityEnabled = chooseCityEnabled;
        Enter(unlock && !chooseCityEnabled && !_cityConfigs.All(city => city.IsUnlocked) ? ViewState.Unlock : ViewState.Default);
    }

    /// `countsAsVisit` is for a new city of which nobody has told the statistics.
    public void Init(CityConfig travelToCityConfig, bool countsAsVisit = false)
    {
        _countsAsVisit = countsAsVisit;
        _chosenCity = travelToCityConfig;
        Enter(ViewState.FlyDirectly);
    }

    /// The aeroplane brings a newcomer to her first city.
    public void InitGameStart() => Enter(ViewState.GameStart);

    public override void InitView(WorldMapView view)
    {
        Home.Board.IsOnTable = false;
        _uiView = UIViewLoader.GetView<WorldmapViewUI>()!;
        _uiView.UnlockModeStateChanger.SetState(_viewState == ViewState.Unlock);
        _travelled = false;
        var unlocks = _viewState == ViewState.Unlock;
        if (unlocks)
            UnlockNextCity();
        FillPins(view);
        FillCarousel(unlocks ? [_chosenCity!] : _cityConfigs);
        _uiView.Init(_backgroundImageCache, _progressionCityConfig);
        _uiView.ChooseCityUnlockStateChanger.SetState(_chooseCityEnabled && unlocks);
        view.WorldMapCamera.MakeRoomForCards(false, 0);
        BeginSelection(view);
    }

    public override async Task InternalPush(FlowStack stack, WorldMapView view, CancellationToken token)
    {
        if (_viewState == ViewState.GameStart)
        {
            await LoadingView.Show(default);
            EndTravel();
        }
        else if (_viewState == ViewState.FlyDirectly)
            await FlyDirectly(_chosenCity!);
        await RunActions(AddActions);

        view.WorldMapCamera.SetMusicPosition(Vector3.Zero, active: false);
        view.StopAmbience(1);
        AudioManager.Instance.FadeMusic(1, 1);
        if (!_travelled && !Game.RunToken.IsCancellationRequested)
            await Visit(_currentCityConfig);
    }

    protected override async Task Show(CancellationToken token)
    {
        _uiReady = false;
        await base.Show(token);
        await _uiView.Show(token);
        _uiView.Init(_backgroundImageCache, _progressionCityConfig);
        await Game.Seconds(0.3f, token);
        if (_viewState != ViewState.GameStart)
            LoadingView.Hide(default).Forget();
        _uiReady = true;
        AudioManager.Instance.PlayAudioClip("WorldMapZoom");
        AudioManager.Instance.FadeMusic(0.9f, 1);
        if (_viewState == ViewState.GameStart)
        {
            await GameStartFlight(fromDev: false);
            return;
        }

        var zoom = View.WorldMapCamera.ZoomOutFromLocation(WorldMapCamera.CityZoom, 1.5f);
        View.FadeAmbience(AmbienceVolume, 2);
        if (_viewState == ViewState.FlyDirectly)
        {
            await zoom;
            return;
        }
        await Game.Seconds(0.8f, token);
        View.WorldMapCamera.MakeRoomForCards(true);
        _uiView.ShowLocationsUI(PanelTime);
        _uiView.ShowUI();
        OpenPinSoon(Token).Forget();
    }

    /// Nobody waits for this: the player can choose or leave at once.
    async Task OpenPinSoon(CancellationToken token)
    {
        await Game.Seconds(0.8f, token);
        UpdateWorldMapPins();
    }

    protected override async Task Hide(CancellationToken token)
    {
        await _uiView.Hide(token);
        await base.Hide(token);
    }

    protected override void TeardownView(WorldMapView view)
    {
        EndSelection(view);
        view.WorldMapCamera.SetMusicPosition(Vector3.Zero, active: false);
        if (AudioManager.IsCreated)
            AudioManager.Instance.FadeMusic(1, 1);
        Home.Board.IsOnTable = true;
        UIViewLoader.Unload();
    }

    void Enter(ViewState state)
    {
        _viewState = state;
        _autoOpenLocationDetails = true;
        _uiReady = false;
    }

    void AddActions(ForceableFlowActions actions)
    {
        actions.Add(ActionNames.Close, _uiView.CloseButton.OnClickAsync, Close);
        actions.Add("Home", _uiView.HomeButton.OnClickAsync, ReturnToCurrentCity);
        actions.Add("Locations", _uiView.LocationsButton.OnClickAsync, () => _uiView.ShowLocationsUI(PanelTime));
        actions.AddDevButton("Trigger intro sequence", ReplayIntro);
        actions.Add("Left", _uiView.LeftButton.OnClickAsync, _uiView.ScrollSnap.Previous);
        actions.Add("Middle", _uiView.MiddleButton.OnClickAsync, () => Select(_lastSelectedLocationUIItemView?.CityConfig));
        actions.Add("Right", _uiView.RightButton.OnClickAsync, _uiView.ScrollSnap.Next);
        actions.Add(View.WorldMapCamera.OnWorldMapClicked<WorldMapClickable>, tap => MapTapped(tap.Component));
        actions.Add(_uiView.LocationsUIViewPool.OnItemClickedAsync, Decide);
    }

    /// Afterwards the map can be used as before.
    async Task ReplayIntro()
    {
        InitGameStart();
        await GameStartFlight(fromDev: true);
        foreach (var pin in Pins)
        {
            pin.Rest();
            pin.Refresh();
        }
        _activeMapLocation = default;
        _uiReady = true;
    }
}

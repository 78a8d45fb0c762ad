namespace Wendlow;

/// The map of the world: the player looks round, chooses a city and flies there. Whoever has opened it finds her in another city then.
public sealed partial class WorldMapViewController : ManagedViewController<WorldMapView>, IHUDFilter
{
    CityConfig _currentCity = null!;
    CityConfig? _travelTarget;
    bool _isGameStart;

    public WorldMapViewController() => ViewLoader = ViewLoader.Template(() => new WorldMapView());

    public IWorldMapTrackingListener? TrackingListener { get; set; }
    public Assets Assets { get; set; } = null!;

    /// Covers the window while the scene behind it changes. Whoever opens the map has it closed already.
    public ViewLoader LoadingViewLoader { get; set; } = null!;

    static IReadOnlyList<CityConfig> Cities => WendlowManager.Cities;

    LoadingView Clouds => LoadingViewLoader.GetView<LoadingView>()!;

    /// Tickets are all that counts here.
    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    /// Builds the map if need be. With a target the aeroplane sets out at once.
    public async Task Init(CityConfig? travelTarget = null)
    {
        _currentCity = Assets.Home.HomeScreen.GetCurrentCity() ?? WendlowUserDataManager.GetCurrentCityConfig();
        _travelTarget = travelTarget;
        _isGameStart = false;
        await Task.WhenAll(ViewLoader.GetView<WorldMapView>()!.Load(Assets.Content.World, Cities), LoadPositions());
    }

    /// The aeroplane brings a newcomer to her first city.
    public async Task InitGameStart()
    {
        await Init();
        _isGameStart = true;
    }

    public override void InitView(WorldMapView view)
    {
        view.Init(Cities);
        view.UI.Init(Cities, Tickets);
        view.WorldMapCamera.SetCameraPosition(view.GetWorldMapLocation(_currentCity).Position, 0).Forget();
        InitSelection(view);
    }

    protected override void TeardownView(WorldMapView view) => EndSelection(view);

    protected override async Task Show(CancellationToken token)
    {
        await base.Show(token);
        AudioManager.Instance.PlayAudioClip("WorldMapZoom");
        Clouds.Hide(default).Forget();
    }

    protected override async Task InternalPush(FlowStack stack, WorldMapView view, CancellationToken token)
    {
        if (_isGameStart)
            await Task.WhenAll(view.GameStartAnimation(view.GetWorldMapLocation(_currentCity)), CloseSplash(token));
        else
        {
            var zoom = view.WorldMapCamera.ZoomOutFromLocation(WorldMapCamera.CityZoom, 1.5f);
            if (_travelTarget == null)
                await Choose(view);
            else
            {
                await zoom;
                await Decide(_travelTarget);
            }
        }
        await Clouds.Show(default);
    }

    /// The first thing that a newcomer sees of the game is the aeroplane on its way.
    async Task CloseSplash(CancellationToken token)
    {
        await Game.Delay(500, token);
        Assets.Startup.Splash.Close();
    }

    async Task Choose(WorldMapView view)
    {
        await Game.Delay(800, Token);
        view.WorldMapCamera.MakeRoomForCards(true);
        view.UI.ShowLocationsUI(0.4f);
        SelectLocation(Tickets > 0 ? WendlowUserDataManager.GetNextLockedCity() ?? _currentCity : _currentCity);
        await RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.UI.CloseButton.OnClickAsync, Close);
            actions.Add("Home", view.UI.HomeButton.OnClickAsync, () => SelectLocation(_currentCity));
            actions.Add("Fly", view.UI.FlyButton.OnClickAsync, () => Decide(_chosenCity));
            actions.Add(view.UI.LocationsUIViewPool.OnItemClickedAsync, card => card.CityConfig == _chosenCity ? Decide(_chosenCity) : Select(card.CityConfig));
            actions.Add(view.WorldMapCamera.OnWorldMapClicked, pin => SelectLocation(pin.CityConfig));
        });
    }

    Task Select(CityConfig city)
    {
        SelectLocation(city);
        return Task.CompletedTask;
    }
}

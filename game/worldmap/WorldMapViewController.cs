namespace Wendlow;

/// The map of the world: the player looks round, chooses a city and flies there. Tells where she has gone; null when she stays.
public sealed partial class WorldMapViewController : ManagedResultViewController<CityConfig?, WorldMapView>
{
    CityConfig _currentCity = null!;
    CityConfig? _travelTarget;

    public WorldMapViewController() => ViewLoader = ViewLoader.Template(() => new WorldMapView());

    public Assets Assets { get; set; } = null!;

    /// Covers the window while the scene behind it changes. Whoever opens the map has it closed already.
    public ViewLoader LoadingViewLoader { get; set; } = null!;

    static IReadOnlyList<CityConfig> Cities => WendlowManager.Cities;

    CloudsView Clouds => LoadingViewLoader.GetView<CloudsView>()!;

    /// Builds the map if need be. With a target the aeroplane sets out at once.
    public async Task Init(CityConfig? travelTarget = null)
    {
        (_currentCity, _travelTarget, _destination) = (WendlowUserDataManager.GetCurrentCityConfig(), travelTarget, null);
        await Task.WhenAll(ViewLoader.GetView<WorldMapView>()!.Load(Assets.Content.World, Cities), LoadPositions());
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

    protected override async Task<CityConfig?> InternalPush(FlowStack stack, WorldMapView view, CancellationToken token)
    {
        var zoom = view.WorldMapCamera.ZoomOutFromLocation(WorldMapCamera.CityZoom, 1.5f);
        if (_travelTarget != null)
        {
            await zoom;
            await Travel(_travelTarget);
        }
        else
            await Choose(view);
        await Clouds.Show(default);
        return _destination;
    }

    async Task Choose(WorldMapView view)
    {
        await Game.Delay(800, Token);
        view.UI.ShowLocationsUI(0.4f);
        SelectLocation(Tickets > 0 ? WendlowUserDataManager.GetNextLockedCity() ?? _currentCity : _currentCity);
        await RunActions(actions =>
        {
            actions.Add("Close", view.UI.CloseButton.NextClick, Close);
            actions.Add("Home", view.UI.HomeButton.NextClick, () => SelectLocation(_currentCity));
            actions.Add("Fly", view.UI.FlyButton.NextClick, () => Decide(_chosenCity));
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

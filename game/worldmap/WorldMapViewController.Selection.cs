namespace Wendlow;

/// Keeps cards, pins and camera together: the camera follows a card or a pin that the player chooses. When she drags the map, the cards stay.
partial class WorldMapViewController
{
    /// Seconds between two changes of the open pin.
    const float CoolDownTime = 0.35f;

    /// So near the middle a pin opens by itself, in widths and heights of the window.
    const float ShowThreshold = 0.13f;

    const float SelectionTime = 0.6f;

    readonly Newest _selections = new();
    (bool Shown, WorldMapLocation? Location) _activeMapLocation;
    WorldMapUILocationItemView? _lastSelectedLocationUIItemView;
    double _lastCoolDown;

    /// Whether the pin in the middle opens by itself. Off while a selection moves the camera.
    bool _autoOpenLocationDetails = true;

    bool HasCooledDown => Game.Time - _lastCoolDown >= CoolDownTime;

    public void SelectLocation(WorldMapLocation location, bool instant, bool scrollTo)
    {
        _autoOpenLocationDetails = false;
        if (_activeMapLocation.Location is { } open && open != location)
        {
            Open(null);
            _lastCoolDown = 0;
        }
        _lastSelectedLocationUIItemView = GetWorldMapUILocation(location.CityConfig);
        var card = GetWorldMapUILocationIndex(location.CityConfig);
        if (scrollTo)
            _uiView.ScrollSnap.GoTo(card, instant ? 0 : Math.Min(SelectionTime, 0.1f * Math.Abs(card - _uiView.ScrollSnap.Page)));
        View.ShowRoute(GetWorldMapLocation(_currentCityConfig), location);
        LookAt(location, instant ? 0 : SelectionTime).Forget();
    }

    /// To the newest city, wherever she is.
    public void ReturnToCurrentCity() => Select(_progressionCityConfig);

    public void UpdateCarousel() => _uiView.ShrinkNeighbours();

    /// The pin nearest to the middle tells more of its city.
    public void UpdateWorldMapPins()
    {
        if (!_uiReady || !_autoOpenLocationDetails || !HasCooledDown)
            return;
        float Distance(WorldMapLocation pin) => View.WorldMapCamera.DistanceFromMiddle(pin.WorldPosition);
        var candidate = Pins.Where(pin => Distance(pin) < ShowThreshold).MinBy(Distance);
        if (candidate != _activeMapLocation.Location || (candidate != null && !_activeMapLocation.Shown))
            Open(candidate);
    }

    public void ScrollRectValueChanged()
    {
        UpdateCarousel();
        UpdateWorldMapPins();
    }

    /// The camera follows once the cards have rested for half a second.
    public void SelectedLocationUIItemChanged(int index)
    {
        if (!_uiReady || !_autoOpenLocationDetails || Cards.ElementAtOrDefault(index) is not { } card)
            return;
        View.Run(async token =>
        {
            await Game.Seconds(0.5f, token);
            if (_uiView.ScrollSnap.Page == index && _uiView.LocationsUIVisible && GetWorldMapLocation(card.CityConfig) is { } pin)
                SelectLocation(pin, instant: false, scrollTo: false);
        });
    }

    void BeginSelection(WorldMapView view)
    {
        _activeMapLocation = default;
        _lastCoolDown = 0;
        view.WorldMapCamera.OnCameraMoved += UpdateWorldMapPins;
        _uiView.ScrollSnap.Changed += SelectedLocationUIItemChanged;
        _uiView.ScrollSnap.Scrolled += ScrollRectValueChanged;
        UpdateCarousel();
        if (GetWorldMapLocation(_currentCityConfig) is { } here)
            SelectLocation(here, instant: true, scrollTo: true);
    }

    void EndSelection(WorldMapView view)
    {
        _uiReady = false;
        view.WorldMapCamera.OnCameraMoved -= UpdateWorldMapPins;
        _uiView.ScrollSnap.Changed -= SelectedLocationUIItemChanged;
        _uiView.ScrollSnap.Scrolled -= ScrollRectValueChanged;
    }

    void Select(CityConfig? city)
    {
        if (GetWorldMapLocation(city) is { } pin)
            SelectLocation(pin, instant: false, scrollTo: true);
    }

    async Task LookAt(WorldMapLocation location, float duration)
    {
        var newest = _selections.Begin(View);
        View.WorldMapCamera.SetZoomLevel(WorldMapCamera.CityZoom, duration).Forget();
        await View.WorldMapCamera.SetCameraPosition(location.WorldPosition, setY: false, duration);
        if (!newest())
            return;
        _autoOpenLocationDetails = true;
        UpdateWorldMapPins();
        // She may have gone on to another card meanwhile.
        if (_uiReady && _uiView.ScrollSnap.Page != GetWorldMapUILocationIndex(location.CityConfig))
            SelectedLocationUIItemChanged(_uiView.ScrollSnap.Page);
    }

    void Open(WorldMapLocation? pin)
    {
        _activeMapLocation.Location?.ShowLocationDetails(false, PinDetailState.Highlighted);
        _activeMapLocation = (pin != null, pin);
        pin?.ShowLocationDetails(true, PinDetailState.Highlighted);
        _lastCoolDown = Game.Time;
    }

    /// A tap beside all pins shuts the open one, or opens it again.
    void MapTapped(WorldMapClickable? hit)
    {
        if (hit is WorldMapLocation pin)
            SelectLocation(pin, instant: false, scrollTo: true);
        else if (hit == null && HasCooledDown && _activeMapLocation.Location is { } active)
        {
            _activeMapLocation.Shown = !_activeMapLocation.Shown;
            active.ShowLocationDetails(_activeMapLocation.Shown, PinDetailState.Highlighted);
            _lastCoolDown = Game.Time;
        }
    }
}

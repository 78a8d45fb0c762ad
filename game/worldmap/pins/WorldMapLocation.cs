namespace Wendlow;

/// The pin of a city: a flag on a needle, with a rim that says how far the player has come there, and its name before it.
public sealed partial class WorldMapLocation : WorldMapClickable
{
    /// Every pin leans a little in its own way, in degrees.
    const float Lean = 10;

    /// From how high the needle drops into a new city.
    const float Drop = 1.5f;

    BackgroundImageCache? _backgroundImageCache;
    bool _unlocked, _detailsVisible, _isCurrentCity;
    float _normalizedProgress;

    public CityConfig CityConfig { get; private set; } = null!;
    public bool IsTraveling { get; private set; }

    public void Init(CityConfig cityConfig, BackgroundImageCache imageCache, bool isTraveling)
    {
        CityConfig = cityConfig;
        // The first time its flag is fetched ahead, while the pin is still hidden.
        if (_backgroundImageCache == null)
        {
            _backgroundImageCache = imageCache;
            imageCache.LoadImage(cityConfig.FlagImageURL).Forget();
        }
        _normalizedProgress = cityConfig.NormalizedProgress;
        _isCurrentCity = cityConfig.IsCurrentCity;
        _unlocked = cityConfig.IsUnlocked;
        IsTraveling = isTraveling;
        _locationText.SetText(GetCityName());
        _countryText.Text = cityConfig.CountryName;
        _needle.Angles = Game.Chance.InBall(Lean);
        foreach (var flag in _flagLoadingImages)
            flag.Init(imageCache, cityConfig.FlagImageURL);
        UpdateStates();
        Rest();
    }

    /// Forgets what a flight has made of it.
    public void Rest()
    {
        SelectLocation(false);
        _detailsVisible = false;
        ShowCityDetailsStateChanger.SetState(PinDetailState.Hidden);
    }

    public string GetCityName() => _locationText.Dress(CityConfig, _normalizedProgress >= 1);

    public CityProgressState GetCurrentCityState() =>
        _isCurrentCity ? CityProgressState.Current
        : _normalizedProgress >= 1 ? CityProgressState.Completed
        : _normalizedProgress >= 0 && _unlocked ? CityProgressState.InProgress
        : CityProgressState.Locked;

    public void UpdateStates()
    {
        _canBeClickedStateChanger.SetState(Hit != null);
        _currentLocationStateChanger.SetState(CityConfig.IsCurrentCity);
        _cityProgressStateChanger.SetState(GetCurrentCityState());
    }

    public void UpdateStatesAnimated() => Animate(CityConfig.IsCurrentCity);

    public void Refresh() => UpdateStatesAnimated();

    public void SetCurrentState(CityProgressState state) => _cityProgressStateChanger.SetStateAnimated(state, this);

    public void ForceSetNotCurrentCity() => _currentLocationStateChanger.SetState(false);

    /// While it is selected, the map is seen from close by.
    public void SelectLocation(bool selected) => _focusCamera.Active = selected;

    /// Details that are open stay as they are.
    public void ShowLocationDetails(bool selected, PinDetailState state)
    {
        if (selected == _detailsVisible)
            return;
        _detailsVisible = selected;
        ShowCityDetailsStateChanger.SetStateAnimated(selected ? state : PinDetailState.Hidden, this);
    }

    /// The sign over the player's city would cover most of a name right behind it, as in Cairo that of Istanbul. The hidden name stands on a card, too.
    public void HideNameBehind(WorldMapLocation? here)
    {
        var away = here == null ? default : Position - here.Position;
        _plate.Active = Math.Abs(away.X) > 1.3f || away.Z is < 1.5f or > 2.5f;
    }

    public void DepartFromLocation()
    {
        SelectLocation(false);
        ShowLocationDetails(false, PinDetailState.TravelLocation);
        _currentLocationStateChanger.SetStateAnimated(false, this);
        SetCurrentState(CityProgressState.InProgress);
    }

    /// With `animatePin` the needle is stuck in before the player's eyes.
    public async Task ArriveToLocation(bool animatePin)
    {
        SelectLocation(true);
        await Game.Seconds(0.5f);
        if (animatePin)
        {
            SetCurrentState(CityProgressState.Current);
            _needle.Position = new(0, Drop, 0);
            await _needle.PositionTo(Vector3.Zero, 0.3f, Ease.InBack).Ended;
            await Game.Seconds(0.2f);
        }
        ShowLocationDetails(true, PinDetailState.TravelLocation);
        _currentLocationStateChanger.SetStateAnimated(true, this);
        SetCurrentState(CityProgressState.Current);
        await Game.Seconds(0.5f);
    }

    public async Task ArriveStartOfGame()
    {
        SelectLocation(true);
        await Game.Seconds(0.5f);
        Animate(current: false);
        ShowLocationDetails(true, PinDetailState.TravelLocation);
        await Game.Seconds(0.5f);
    }

    /// The flag ducks when something comes near it, from 0 for not at all to 1.
    internal void MakeWay(float share) => _needle.Scale = new(Calc.Mix(1, 0.3f, Calc.Smooth(share)));

    void Animate(bool current)
    {
        _canBeClickedStateChanger.SetStateAnimated(Hit != null, this);
        _currentLocationStateChanger.SetStateAnimated(current, this);
        SetCurrentState(GetCurrentCityState());
    }
}

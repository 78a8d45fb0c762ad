/*
 * Fills a city's card and keeps its states in step with the player's journey. `Init` comes first:
 * it takes the progress and sets all states without animation, and `Refresh` later moves them to
 * what the city says by then. The state changers are also the card's memory, since `State`,
 * `CanTravelTo` and `PurchaseOfferEnabled` read from them, and the controller chooses between
 * buying, flying and closing by these.
 */
namespace Wendlow;

/// The card of a city under the map: how it looks there, how far the player has come, and what takes her there.
public sealed partial class WorldMapUILocationItemView : CityRoadmapItemView
{
    Action<IClickableItemView>? _onPurchase;
    /// <summary>
    /// Read from the city in `Init` alone. `Refresh` notices a city that was unlocked or entered,
    /// but not new progress.
    /// </summary>
    float _normalizedProgress;

    /// The card itself was tapped, beside its buttons.
    public event Action? Tapped;

    public CityRoadmapItemViewState State => UnlockStateChanger.CurrentState;
    public bool CanTravelTo => State == CityRoadmapItemViewState.CanTravelTo;
    public bool IsLocked => CityProgressStateChanger.CurrentState == CityProgressState.Locked;
    public bool PurchaseOfferEnabled => _purchaseOfferStateChanger.CurrentState;

    public override void Init(CityConfig cityConfig, int unlockXP, bool canChooseCity, bool chooseCityEnabled, BackgroundImageCache backgroundImageCache)
    {
        // Has to go first: `State` and `CityConfig` are read further down, and nothing else in
        // this method sets them.
        base.Init(cityConfig, unlockXP, canChooseCity, chooseCityEnabled, backgroundImageCache);
        LocalsGraphic.Active = false;
        _normalizedProgress = cityConfig.NormalizedProgress;
        _bigCityTitle.SetText(_bigCityTitle.Dress(cityConfig, _normalizedProgress >= 1));
        _countryTitle.Text = cityConfig.CountryName;
        _flagLoadingImage.Init(backgroundImageCache, cityConfig.FlagImageURL);
        _lockedHint.Text = LockedHint(cityConfig);
        _chooseCityStateChanger.SetState(chooseCityEnabled);
        _purchaseOfferStateChanger.SetState(chooseCityEnabled && State == CityRoadmapItemViewState.Locked);
        UpdateStates();
    }

    public void UpdateStates()
    {
        _progress.Value = _normalizedProgress;
        // The cast cuts off and does not round: 0.996 shows 99, so the card does not claim 100 for
        // a city that is not yet `Completed`.
        _progress.Text = ((int)(_normalizedProgress * 100)).GetPercentage();
        _currentLocationStateChanger.SetState(CityConfig.IsCurrentCity);
        _progressionStateChanger.SetState(CityConfig.IsProgressionCity);
        CityProgressStateChanger.SetState(GetCurrentCityState());
    }

    public void UpdateStatesAnimated()
    {
        _currentLocationStateChanger.SetStateAnimated(CityConfig.IsCurrentCity, this);
        _progressionStateChanger.SetStateAnimated(CityConfig.IsProgressionCity, this);
        CityProgressStateChanger.SetStateAnimated(GetCurrentCityState(), this);
    }

    public void Refresh() => UpdateStatesAnimated();

    /// <summary>
    /// The order decides. A finished city in which the player is counts as `Current`, and a
    /// finished one elsewhere as `Completed`, though it is unlocked too.
    /// </summary>
    public CityProgressState GetCurrentCityState() =>
        CityConfig.IsCurrentCity ? CityProgressState.Current
        : _normalizedProgress >= 1 ? CityProgressState.Completed
        : CityConfig.IsUnlocked ? CityProgressState.InProgress
        : CityProgressState.Locked;

    /// <summary>
    /// Without an offer the card falls back to its unlock state, which for a locked city is the
    /// hint. After a purchase the controller therefore sets `Unlocked` as well.
    /// </summary>
    public void SetPurchaseOfferAvailable(bool active) => _purchaseOfferStateChanger.SetStateAnimated(active, this);

    public override void RegisterCallback(Action<IClickableItemView> action)
    {
        base.RegisterCallback(action);
        // The price button reaches the same callback as the other buttons, and the receiver tells
        // them apart by the card's state. Registrations add up until `UnregisterCallback` drops
        // them all.
        _onPurchase += action;
    }

    public override void UnregisterCallback()
    {
        base.UnregisterCallback();
        _onPurchase = null;
    }

    /// <summary>
    /// If city B is the next to open, the card of C names B, and B's own card names the city to be
    /// helped first. With no locked city left, the second text is used too.
    /// </summary>
    static string LockedHint(CityConfig city) => WendlowUserDataManager.GetNextLockedCity() is { } next && next != city
        ? Terms.Format("WorldMap/LaterCity", next.CityName)
        : Terms.Format("WorldMap/HelpFirst", WendlowUserDataManager.GetProgressionCityConfig().CityName);
}

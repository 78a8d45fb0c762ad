namespace Wendlow;

/// Keeps cards, pins and camera together: whichever of them the player moves, the others follow.
partial class WorldMapViewController
{
    const float SelectionTime = 0.6f;

    CityConfig _chosenCity = null!;
    Action<int>? _follow;

    /// Brings a city's card to the middle. The rest follows from that.
    public void SelectLocation(CityConfig city)
    {
        var card = Cities.Index().First(it => it.Item == city).Index;
        if (city == _chosenCity)
            LookAt(View, city);
        else
            View.UI.ScrollSnap.GoTo(card, Math.Min(SelectionTime, 0.2f + 0.1f * Math.Abs(card - View.UI.ScrollSnap.Page)));
    }

    void InitSelection(WorldMapView view)
    {
        _chosenCity = _currentCity;
        view.UI.ScrollSnap.GoTo(Cities.Index().First(it => it.Item == _currentCity).Index, 0);
        view.UI.ShowChoice(_currentCity, Tickets > 0);
        view.UI.ScrollSnap.Changed += _follow = page => LookAt(view, Cities[page]);
    }

    void EndSelection(WorldMapView view) => view.UI.ScrollSnap.Changed -= _follow;

    void LookAt(WorldMapView view, CityConfig city)
    {
        view.GetWorldMapLocation(_chosenCity).ShowLocationDetails(PinDetailState.Hidden);
        _chosenCity = city;
        var pin = view.GetWorldMapLocation(city);
        pin.ShowLocationDetails(PinDetailState.Highlighted);
        view.ShowRoute(view.GetWorldMapLocation(_currentCity), pin);
        view.UI.ShowChoice(city, Tickets > 0);
        view.WorldMapCamera.SetCameraPosition(pin.Position, SelectionTime).Forget();
    }
}

namespace Wendlow;

/// From the city in which the player is to another one. What a new city costs is paid before the aeroplane starts.
partial class WorldMapViewController
{
    /// Seconds for what the service may say about the places of the pins; the map can do without.
    const float Patience = 3;

    bool _positionsFetched;

    int Tickets => Wallet.Economy.AmountOf(Assets.Items.TravelTicket);

    Task Decide(CityConfig city)
    {
        if (city == _currentCity)
            Close();
        else if (city.IsUnlocked || city == WendlowUserDataManager.GetNextLockedCity())
            return Travel(city);
        return Task.CompletedTask;
    }

    /// Ends the screen, except when there is no ticket for a new city.
    /// The player counts as being there from the start of the flight, whatever happens on the way.
    async Task Travel(CityConfig city)
    {
        if (city.IsUnlocked)
            TrackingListener?.OnVisit($"{city.LocationId}");
        else if (!Unlock(city))
            return;
        WendlowUserDataManager.CurrentCityId = city.CityId;
        WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.Travelled, new CityPayload { CityName = city.CityName }).Forget();
        city.PreloadAudio(WendlowManager.AudioCache).Forget();
        View.WorldMapCamera.MakeRoomForCards(false);
        View.UI.HideLocationsUI(0.4f);
        try
        {
            await View.AirPlaneFlightAnimation(View.GetWorldMapLocation(_currentCity), View.GetWorldMapLocation(city));
        }
        finally
        {
            Close();
        }
    }

    bool Unlock(CityConfig city)
    {
        var ticket = Assets.Items.TravelTicket.Create(1);
        if (!Wallet.Spend(ticket, "Travel"))
            return false;
        Wallet.ShowSpending(ticket);
        WendlowUserDataManager.CurrentJourney.AddBoardToSaveData(city, setIsNewCity: true, clearDrawnCities: true);
        TrackingListener?.OnTravel($"{city.LocationId}", chooseDestination: false, fromWorldMap: true, unlockPurchase: false);
        return true;
    }

    async Task LoadPositions()
    {
        if (_positionsFetched)
            return;
        var answer = WendlowManager.DataManager.GetAllWorldmapLocationOptions();
        if (!await answer.Within(Patience) || answer.Result is not { Count: > 0 } options)
            return;
        _positionsFetched = true;
        foreach (var city in Cities)
            city.SetOptions(options.Where(option => option.LocationId == city.LocationId), allOptions: false);
    }
}

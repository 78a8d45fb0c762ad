namespace Wendlow;

/// Puts the cities of the journey on the table.
partial class HomeViewController
{
    CityConfig? _loadedCity;

    public BoardViewController Board { get; set; } = null!;
    public EconomyAssets Items { get; set; } = null!;
    public CityConfigBuilder CityConfigBuilder { get; set; } = null!;
    public CreateBlurredSpriteAsset Blur { get; set; } = null!;

    /// The player is in this city from now on.
    public async Task LoadVisitedBoard(CityConfig city)
    {
        var economy = Wallet.Economy;
        var journey = WendlowUserDataManager.CurrentJourney;
        if (journey.SaveDataForCity(city.CityId) == null)
            journey.AddBoardToSaveData(city, setIsNewCity: false, clearDrawnCities: true);
        WendlowUserDataManager.CurrentCityId = city.CityId;
        var newest = WendlowUserDataManager.GetProgressionCityConfig();
        SetScales(economy, city, newest);
        await LoadContent(city);
        Board.SetCurrentCityConfig(city);
        await Board.LoadBoard(journey, journey.SaveDataForCity(city.CityId)!, WendlowManager.StoredImageCache);
        Items.SpareCash.Refresh();
        CheckInactiveFeatures();
        GiveTicket(city);
        if (city.LocalsCompleted() && city == WendlowManager.Cities[^1])
            TrackingListener?.OnOutOfContent();
    }

    /// A city can do without its sounds and backdrops; what the service did not tell is asked again at the next visit.
    async Task LoadContent(CityConfig city)
    {
        if (_loadedCity != null)
        {
            Board.StopCityAudio();
            _loadedCity.UnloadContent(WendlowManager.StoredImageCache, WendlowManager.AudioCache);
        }
        _loadedCity = city;
        var backdrops = city.Backdrops == null ? WendlowManager.DataManager.GetLocationBackdrops(city.LocationId) : null;
        if (!city.HasOptions)
            city.SetOptions(await WendlowManager.DataManager.GetBackendLocationOptions(city.LocationId), allOptions: true);
        if (backdrops != null)
            city.Backdrops = await backdrops;
        await city.LoadContent(Blur, WendlowManager.StoredImageCache, WendlowManager.AudioCache, Game.RunToken);
    }

    /// What can be bought is priced by the newest city, wherever the player is.
    void SetScales(Economy economy, CityConfig city, CityConfig newest)
    {
        foreach (var each in new[] { city, newest })
        {
            var order = WendlowUserDataManager.CurrentJourney.UnlockOrder(each.CityId);
            each.Init(CityConfigBuilder.CashScale(order), CityConfigBuilder.LocalsCashScale(order), onboarding: order == 0,
                CityConfigBuilder.RollsBeforeHelpLocals(order), CityConfigBuilder.RollsBeforeOpenLocals(order));
            each.InitEconomy();
        }
        economy.SetItemScale(Items.Cash.TypeName, city.CashScale);
        economy.SetProgressItemScale(Items.Cash.TypeName, newest.CashScale);
        economy.SetItemPriceScale(Items.Cash.TypeName, newest.LocalsCashScale);
        economy.SetItemPriceScale(Items.SpareCash.TypeName, newest.LocalsCashScale);
    }
}

namespace Wendlow;

/// Puts the cities of the journey on the table.
partial class HomeViewController
{
    public BoardViewController Board { get; set; } = null!;
    public EconomyAssets Items { get; set; } = null!;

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
        await city.LoadContent();
        await Board.LoadBoard(city, journey.SaveDataForCity(city.CityId)!);
        GiveTicket(city);
    }

    /// What can be bought is priced by the newest city, wherever the player is.
    void SetScales(Economy economy, CityConfig city, CityConfig newest)
    {
        foreach (var each in new[] { city, newest })
        {
            var order = WendlowUserDataManager.CurrentJourney.UnlockOrder(each.CityId);
            each.SetScales(EconomySettings.Scale("CashScale", order), EconomySettings.Scale("LocalsCashScale", order));
        }
        economy.SetItemScale(Items.Cash.TypeName, city.CashScale);
        economy.SetProgressItemScale(Items.Cash.TypeName, newest.CashScale);
        economy.SetItemPriceScale(Items.Cash.TypeName, newest.LocalsCashScale);
        economy.SetItemPriceScale(Items.SpareCash.TypeName, newest.LocalsCashScale);
    }
}

namespace Wendlow;

/// From city to city.
partial class HomeViewController
{
    public FlightViewController FlightScreen { get; set; } = null!;

    /// Whoever has made everybody in the newest city happy may fly on. She gets one ticket, however often this is asked.
    public void GiveTicket(CityConfig city)
    {
        var economy = EconomyManager.Instance.Economy;
        if (city == WendlowUserDataManager.GetProgressionCityConfig() && city.LocalsCompleted() && WendlowUserDataManager.GetNextLockedCity() != null
            && !economy.CanRemove(Items.TravelTicket.Create(1)))
            economy.AddItem(Items.TravelTicket.Create(1));
    }

    /// Pays with a ticket and flies to the next city.
    public async Task UnlockNextCity()
    {
        var (economy, ticket) = (EconomyManager.Instance.Economy, Items.TravelTicket.Create(1));
        if (WendlowUserDataManager.GetNextLockedCity() is not { } next || !economy.CanRemove(ticket))
            return;
        economy.RemoveItem(ticket);
        // From here on she is there, whatever happens on the way.
        WendlowUserDataManager.GoTo(next);
        await Fly(next);
    }

    /// Back to where the journey goes on.
    public Task FlyBack() => Fly(WendlowUserDataManager.GetProgressionCityConfig());

    async Task Fly(CityConfig city)
    {
        FlightScreen.Init(city, () => LoadVisitedBoard(city));
        await Stack.Push(FlightScreen);
        await ChangeTab(DefaultTab!, animated: true);
    }
}

namespace Wendlow;

/// What the game is made of: the files that ship with it, and what the service tells.
partial class GameEntryPointInjector
{
    Connection _connection = null!;
    ContentBackend _content = null!;

    void ReadContent()
    {
        assets.Content = GameContent.Shipped;
        assets.Content.UseTextsAndSettings();
    }

    Task ConnectContent()
    {
        _content = _connection.ForContent();
        WendlowManager.DataManager = new(_content);
        return Task.CompletedTask;
    }

    async Task LoadCities() => WendlowManager.Cities = await CityConfigBuilder.LoadLocations(WendlowManager.DataManager, Injector.StagedItems);

    /// A newcomer comes in over the map of the world, so it has to be there as well.
    Task LoadFirstBoard() => Task.WhenAll(
        HomeViewController.IsNewcomer ? assets.Cities.WorldMapScreen.InitGameStart() : Task.CompletedTask,
        assets.Home.HomeScreen.LoadVisitedBoard(WendlowUserDataManager.GetCurrentCityConfig()));
}

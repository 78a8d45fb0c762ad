namespace Wendlow;

/// What the player sees first when the splash goes.
partial class GameEntryPointInjector
{
    /// A newcomer comes in over the map of the world, so it has to be there as well.
    Task LoadFirstBoard() => Task.WhenAll(
        HomeViewController.IsNewcomer ? assets.Cities.WorldMapScreen.InitGameStart() : Task.CompletedTask,
        assets.Home.HomeScreen.LoadVisitedBoard(WendlowUserDataManager.GetCurrentCityConfig()));
}

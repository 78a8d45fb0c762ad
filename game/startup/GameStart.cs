namespace Wendlow;

/// Puts one run of the game together.
public static class GameStart
{
    /// `connect` finds the service, or starts it.
    public static FlowMain Make(Func<Task<Connection>> connect, DeveloperOptions? developer = null)
    {
        var assets = new Assets();
        var screens = assets.Startup.Screens;
        return new()
        {
            DependencyInjector = new GameEntryPointInjector(assets, screens, connect) { DeveloperOptions = developer ?? new() },
            FlowStackHandle = screens,
            StartViewController = assets.Home.HomeScreen,
            ErrorScreen = assets.Startup.GameError,
        };
    }
}

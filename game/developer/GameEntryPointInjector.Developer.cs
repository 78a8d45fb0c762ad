/*
 * Fills the developers' menu with its tabs, ordered by name, and hands the menu a test for who may
 * see it.
 */
namespace Wendlow;

partial class GameEntryPointInjector
{
    public DeveloperOptions DeveloperOptions { get; init; } = new();

    void StartDevMenu()
    {
        var menu = assets.Developer.DevMenu;
        assets.Developer.DevClockMenu.MoveClock = DeveloperOptions.MoveClock;
        menu.TabControllers = [.. assets.All<DevMenuTabController>().OrderBy(tab => tab.Name)];
        menu.Init(IsDeveloper);
        Scene.Kept.Add(new EditorScreenshotUtil { IsAvailable = IsDeveloper });

        // Handed over as a function, not as a value, so a `DevMode` that changes after the start
        // counts at the next asking.
        bool IsDeveloper() => DeveloperOptions.ShowMenu || WendlowUserDataManager.DevMode;
    }

    void RegisterDevMenu()
    {
        assets.Developer.DevMenu.UpdateAvailable();
        WendlowManager.DevMenuViewController = assets.Developer.DevMenu;
    }

    async Task ShowDevMenu()
    {
        await Game.NextFrame(Game.RunToken);
        assets.Developer.DevMenu.UpdateAvailable();
    }
}

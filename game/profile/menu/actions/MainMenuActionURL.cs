namespace Wendlow;

/// Opens a page on the web, or one of the service's own if the address names no host.
public sealed class MainMenuActionURL : IMainMenuAction
{
    public required string URL { get; init; }

    public Task Execute(FlowStack stack, CancellationToken token)
    {
        Desktop.Open(WendlowManager.DataManager.PageAddress(URL));
        return Game.NextFrame(Game.RunToken);
    }
}

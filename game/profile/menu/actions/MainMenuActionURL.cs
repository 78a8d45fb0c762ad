namespace Wendlow;

/// Opens a page on the web.
public sealed class MainMenuActionURL : IMainMenuAction
{
    public required string URL { get; init; }

    public Task Execute(FlowStack stack, CancellationToken token)
    {
        Desktop.Open(URL);
        return Game.NextFrame(Game.RunToken);
    }
}

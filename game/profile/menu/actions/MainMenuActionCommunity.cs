namespace Wendlow;

/// Opens the page of the game's community.
public sealed class MainMenuActionCommunity : IMainMenuAction
{
    public Task Execute(FlowStack stack, CancellationToken token)
    {
        Desktop.Open(Addresses.Community);
        return Game.NextFrame(Game.RunToken);
    }
}

namespace Wendlow;

/// Opens the invitation to the community's chat.
public sealed class MainMenuActionDiscord : IMainMenuAction
{
    public Task Execute(FlowStack stack, CancellationToken token)
    {
        Addresses.OpenDiscord();
        return Game.NextFrame(Game.RunToken);
    }
}

namespace Wendlow;

/// Has the next start fetch the list of cities anew.
public sealed class MainMenuActionClearLocationCache : IMainMenuAction
{
    public Task Execute(FlowStack stack, CancellationToken token)
    {
        if (WendlowManager.HasDataManager)
            WendlowManager.DataManager.ClearLocationCache();
        else
            Log.Warning("WendlowDataManager unavailable; cannot clear location cache.");
        return Game.NextFrame(Game.RunToken);
    }
}

namespace Wendlow;

/// How fast the game draws on this machine.
partial class GameEntryPointInjector
{
    void WatchFrameRate()
    {
        ApplicationInitializer.InitializeAfterSceneLoad();
        Scene.Kept.Add(assets.Device.FPSDisplay);
        Scene.Kept.Add(assets.Device.Quality);
    }
}

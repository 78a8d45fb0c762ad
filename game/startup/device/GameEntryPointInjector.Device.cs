/*
 * Sets the frame rate before adding FPSDisplay, whose Awake takes it as target.
 */
namespace Wendlow;

partial class GameEntryPointInjector
{
    void WatchFrameRate()
    {
        ApplicationInitializer.InitializeAfterSceneLoad();
        Scene.Kept.Add(assets.Device.FPSDisplay);
        Scene.Kept.Add(assets.Device.Quality);
    }
}

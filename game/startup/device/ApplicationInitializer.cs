namespace Wendlow;

/// The one place where the frame rate is set, and no more than that. The start, the home screen and the board each call it, so none relies on another.
public static class ApplicationInitializer
{
    public const int FullFrameRate = 60, SavingFrameRate = 30;

    public static void InitializeAfterSceneLoad() => Window.FrameRate = SettingsData.IsBatterySaverEnabled ? SavingFrameRate : FullFrameRate;
}

namespace Wendlow;

/// The one place where the frame rate is set.
public static class ApplicationInitializer
{
    public const int FullFrameRate = 60, SavingFrameRate = 30;

    public static void InitializeAfterSceneLoad() => Window.FrameRate = SettingsData.IsBatterySaverEnabled ? SavingFrameRate : FullFrameRate;
}

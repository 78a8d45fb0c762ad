namespace Wendlow;

/// What the player has set on this machine.
public static class SettingsData
{
    const string BatterySaverKey = "BatterySaverEnabled";

    /// Mind the two directions: it reads true when the music is off, but takes true to turn it on, as a switch gives it.
    public static bool IsMusicMuted
    {
        get => AudioManager.IsCreated && AudioManager.Instance.MusicMuted;
        set => ReadyAudio?.MusicState(value);
    }

    /// Reads and takes as `IsMusicMuted` does.
    public static bool IsSfxMuted
    {
        get => AudioManager.IsCreated && AudioManager.Instance.SfxMuted;
        set => ReadyAudio?.SfxState(value);
    }

    public static bool IsHapticEnabled
    {
        get => Preferences.Device.Int(HapticFeedback.HapticFeedbackPlayerPrefsSaveKey, 1) == 1;
        set => Preferences.Device.Set(HapticFeedback.HapticFeedbackPlayerPrefsSaveKey, value ? 1 : 0);
    }

    /// Halves the frame rate.
    public static bool IsBatterySaverEnabled
    {
        get => Preferences.Device.Int(BatterySaverKey) == 1;
        set
        {
            Preferences.Device.Set(BatterySaverKey, value ? 1 : 0);
            ApplicationInitializer.InitializeAfterSceneLoad();
        }
    }

    static AudioManager? ReadyAudio => AudioManager.Instance.Initialized ? AudioManager.Instance : null;
}

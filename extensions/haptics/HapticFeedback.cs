namespace Olvix;

/// The one door for pulses, so that the player's setting holds for all of them.
public sealed class HapticFeedback : ISessionListener
{
    public const string HapticFeedbackPlayerPrefsSaveKey = "HapticFeedbackEnabled";

    static readonly PerRun<IHapticDevice?> Plugged = new(() => null);

    /// A mouse cannot pulse, so on a desk there is none.
    public static IHapticDevice? Device { get => Plugged.Value; set => Plugged.Value = value; }

    public static void Impact(HapticType hapticType)
    {
        if (Preferences.Device.Int(HapticFeedbackPlayerPrefsSaveKey, 1) != 0)
            Device?.Play(hapticType);
    }

    public void SessionStarted() => Device?.Prepare();

    public void SessionEnded() => Device?.Release();

    public void SetSessionId(int sessionId) { }

    public void SessionQuit() { }
}

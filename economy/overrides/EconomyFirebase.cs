namespace Tallymar;

/// The economy's way to the remote settings; the game plugs it in.
public static class EconomyFirebase
{
    static readonly PerRun<IEconomyFirebaseBridge?> Bridge = new(() => null);

    public static bool Initialized => Bridge.Value != null;

    public static void Init(IEconomyFirebaseBridge firebaseBridge) => Bridge.Value = firebaseBridge;

    /// The default holds only without a bridge: what a bridge says about a key that it does not know is its own matter.
    public static int GetInt(string key, int defaultValue) => Bridge.Value?.GetInt(key) ?? defaultValue;
}

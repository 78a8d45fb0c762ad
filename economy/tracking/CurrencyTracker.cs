namespace Tallymar;

/// Tells the statistics what balances do, if anybody keeps them.
public static class CurrencyTracker
{
    static readonly PerRun<ICurrencyTrackingListener?> Listener = new(() => null);

    public static ICurrencyTrackingListener? Instance
    {
        get => Listener.Value;
        set => Listener.Value = value;
    }

    public static void Init(ICurrencyTrackingListener listener) => Instance = listener;
}

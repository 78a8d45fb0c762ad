namespace Tallymar;

/// Where gains and costs are reported to the statistics, if anybody keeps them. Whoever changes a balance reports it; only refills do so themselves.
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

namespace Tallymar;

/// Whoever keeps statistics of what players gain and spend.
public interface ICurrencyTrackingListener
{
    void CurrencyGot(string currencyType, int amount, string reason);
    void CurrencyUsed(string currencyType, int amount, string reason);
}

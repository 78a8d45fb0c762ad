using System.Globalization;

namespace Olvix;

/// Tells the attribution service what a new player goes on to do, so that one can see which ways to the game are worth their price.
public sealed class OlvixSingular : IConsentListener, ISessionListener
{
    const string NetPriceKey = "price_sek_vat_excl";

    static readonly PerRun<IAttributionProvider?> Provider = new(() => null);

    /// There is one provider in a run; until it is made, nothing is reported.
    public OlvixSingular(Func<IAttributionProvider> makeProvider)
    {
        if (Provider.Value != null)
            return;
        Provider.Value = makeProvider();
        Provider.Value.Initialize();
        Provider.Value.RegisterForAdNetworkAttribution();
    }

    public IAttributionProvider? SingularObject => Provider.Value;

    /// Hears whether the player may be followed into other programs. She never may.
    public Action<bool>? AuthorisationCallback { get; set; }

    public static void LogSingularEvent(string eventName, IReadOnlyDictionary<string, object?>? args = null) => Provider.Value?.LogEvent(eventName, args);

    /// Counts what is left of the price after tax, if the store's `results` say so. This game takes no money, so it reports no purchase.
    public static void LogPurchase(StoreProduct product, IReadOnlyDictionary<string, object?>? results = null)
    {
        var net = Convert.ToString(results?.GetValueOrDefault(NetPriceKey), CultureInfo.InvariantCulture);
        var (amount, currency) = float.TryParse(net, NumberStyles.Any, CultureInfo.InvariantCulture, out var price)
            ? (price, "SEK")
            : ((float)product.LocalizedPrice, product.IsoCurrencyCode);
        Provider.Value?.LogRevenue(new("InAppPurchase", currency, amount, product.StoreSpecificId, product.LocalizedTitle, "In-app purchase", 1, amount));
    }

    public static void RegisterTokenForUninstall(string token) => Provider.Value?.RegisterTokenForUninstall(token);

    public static void LogAdRevenue(AdRevenue adData) => Provider.Value?.LogAdRevenue(adData);

    /// Nobody is asked, so the answer is no.
    public Task<bool> RequestTracking(CancellationToken token = default) => Task.FromResult(false);

    public void ConsentCallback(bool consentStatus) => AuthorisationCallback?.Invoke(false);

    public void SessionStarted() => AuthorisationCallback?.Invoke(false);

    public void SessionEnded() { }

    public void SetSessionId(int sessionId) { }

    public void SessionQuit() { }
}

/// Something that a store has sold for money.
public sealed record StoreProduct(string StoreSpecificId, string LocalizedTitle, decimal LocalizedPrice, string IsoCurrencyCode);

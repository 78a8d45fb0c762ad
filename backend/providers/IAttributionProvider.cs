namespace Olvix;

/// A service that finds out where players come from and what they bring in. Nobody waits for it, and it reports no failures.
public interface IAttributionProvider
{
    void Initialize();

    /// Lets advertisers know that the game has been installed.
    void RegisterForAdNetworkAttribution();

    /// By a push token that no longer works the service learns that the game has been removed.
    void RegisterTokenForUninstall(string token);

    void LogEvent(string name, IReadOnlyDictionary<string, object?>? attributes);

    void LogRevenue(PurchaseRevenue revenue);

    void LogAdRevenue(AdRevenue revenue);
}

public sealed record PurchaseRevenue(
    string EventName, string Currency, float Amount, string ProductCode, string ProductName, string Category, int Quantity, float UnitPrice);

/// What showing one advertisement has earned.
public sealed record AdRevenue(string Platform, string Currency, double Revenue)
{
    public string? NetworkName { get; init; }
    public string? Precision { get; init; }
    public string? AdType { get; init; }
    public string? AdUnitName { get; init; }
}

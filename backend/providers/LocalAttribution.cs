namespace Olvix;

/// Attribution without anybody outside: it all ends among the events of the game's own service.
public sealed class LocalAttribution(KolvaneWww www) : IAttributionProvider
{
    const string RegisteredKey = "Attribution_Registered";

    readonly ProviderReports _reports = new(www, "attribution", Purposes.Attribution);

    public void Initialize() => _reports.Send("launch");

    public void RegisterForAdNetworkAttribution()
    {
        if (Preferences.Device.Has(RegisteredKey))
            return;
        Preferences.Device.Set(RegisteredKey, 1);
        _reports.Send("install");
    }

    /// The service finds the token in the player's document; among the events it would lie open.
    public void RegisterTokenForUninstall(string token) => _reports.Send("uninstall_tracking");

    public void LogEvent(string name, IReadOnlyDictionary<string, object?>? attributes) => _reports.Send(name, attributes);

    public void LogRevenue(PurchaseRevenue revenue) => _reports.Send(revenue.EventName, revenue);

    public void LogAdRevenue(AdRevenue revenue) => _reports.Send("ad_revenue", revenue);
}

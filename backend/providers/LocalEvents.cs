namespace Olvix;

/// Sends each event to the game's own service, with what is known of the player by then.
sealed class LocalEvents(KolvaneWww www) : IEventsProvider
{
    readonly ProviderReports _reports = new(www, "services", Purposes.Statistics);
    readonly Dictionary<string, string> _userProperties = [];

    public bool CollectionEnabled { get; set; }
    public ConsentKinds Consent { get; set; }

    public void LogEvent(string name, EventParameter[]? parameters)
    {
        if (CollectionEnabled && Consent.HasFlag(ConsentKinds.AnalyticsStorage))
            _reports.Send(name, parameters?.ToDictionary(it => it.Name, it => it.Value), _userProperties);
    }

    public void SetUserProperty(string key, string? value)
    {
        if (value == null)
            _userProperties.Remove(key);
        else
            _userProperties[key] = value;
    }
}

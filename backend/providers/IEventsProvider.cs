namespace Olvix;

/// Statistics beside the game's own.
public interface IEventsProvider
{
    bool CollectionEnabled { get; set; }
    ConsentKinds Consent { get; set; }

    void LogEvent(string name, EventParameter[]? parameters);

    /// Without a value the property is forgotten.
    void SetUserProperty(string key, string? value);
}

/// A text, a whole number or a decimal under a name.
public readonly record struct EventParameter(string Name, object? Value);

[Flags]
public enum ConsentKinds
{
    None = 0,
    AdPersonalization = 1,
    AdStorage = 2,
    AnalyticsStorage = 4,
    AdUserData = 8,
    All = AdPersonalization | AdStorage | AnalyticsStorage | AdUserData,
}

namespace Olvix;

/// The event that says which side of a trial a player is on. It comes as a remote value.
public sealed class ABTest
{
    [JsonProperty("event_name")] public string? EventName { get; set; }
    [JsonProperty("parameters")] public List<ABParameter>? Parameters { get; set; }
}

public sealed class ABParameter
{
    [JsonProperty("key")] public string Key { get; set; } = "";
    [JsonProperty("value")] public string? Value { get; set; }
}

using System.Text.Json.Nodes;

namespace Tests.Service;

/// One report to the analytics, as the service keeps it.
sealed class ReportedEvent(JsonObject fields)
{
    /// Later reports have higher numbers.
    public long Id => long.Parse(Field("_id")!);

    /// The event's name; for a report without an event, its endpoint, as in "session_started.php".
    public string Name => Field("event_name") ?? Field("event")!;

    /// "attribution" or "services"; none for the game's own events.
    public string? Provider => Field("provider");

    /// A parameter of the event.
    public string? this[string name] => JsonNode.Parse(Field("event_parameters") ?? "{}")![name]?.ToString();

    public string? Field(string name) => (string?)fields[name];

    public override string ToString() => $"{Name} {Field("event_parameters")}";
}

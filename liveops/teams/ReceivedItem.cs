namespace LiveOps;

/// A gift from a mate that waits to be collected.
public sealed class ReceivedItem
{
    [JsonProperty("_id")] public string? Id { get; set; }

    /// The sender's name; `Player` is the sender too.
    public string? PlayerName { get; set; }
    public TeamChatPlayer? Player { get; set; }
}

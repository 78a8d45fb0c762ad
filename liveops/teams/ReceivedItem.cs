namespace LiveOps;

/// A gift from a mate that waits to be collected.
public sealed class ReceivedItem
{
    [JsonProperty("_id")] public string? Id { get; set; }

    /// Of the sender, as is `Player`.
    public string? PlayerName { get; set; }
    public TeamChatPlayer? Player { get; set; }
}

namespace LiveOps;

/// Who stands beside a message or a gift.
public sealed class TeamChatPlayer
{
    [JsonProperty("_id"), JsonConverter(typeof(MongoIdConverter))] public string? PlayerId { get; set; }
    public string? FacebookId { get; set; }
    public string? Name { get; set; }

    /// How the player looks, in whatever form the game writes it.
    public string? Avatar { get; set; }

    /// Unix seconds.
    public long PurchasedPassExpiresAt { get; set; }

    [JsonIgnore] public bool HasPass => OlvixApi.AssumedBackendTime.ToUnixTimestamp() < PurchasedPassExpiresAt;
}

namespace LiveOps;

/// A line of a team's chat. Times are Unix seconds.
public sealed class TeamChatMessage : ITypedObject
{
    [JsonProperty("_id")] public string? Id { get; set; }

    /// Who speaks, or who was accepted, declined or kicked.
    [JsonProperty("player_id"), JsonConverter(typeof(MongoIdConverter))] public string? SenderId { get; set; }

    /// Of a request, who has answered it; of a reward, who may still take it.
    [JsonProperty(CollectablesField)] public List<string>? ContributedIds { get; set; } = [];

    [JsonProperty("player")] public TeamChatPlayer? Player { get; set; }
    [JsonProperty("message_type")] public TeamChatMessageType MessageType { get; set; }

    /// What was said, the name of the admin who acted, or the JSON of a reward.
    [JsonProperty("message")] public string? Message { get; set; }

    [JsonProperty("created_at")] public long Created { get; set; }
    [JsonProperty("expires_at")] public long? ExpiresAt { get; set; }

    [JsonIgnore] public int ContributedCount => ContributedIds?.Count ?? 0;
    [JsonIgnore] public bool MyMessage => SenderId == OlvixApi.PlayerID;

    /// Picks its view: the player's own words and requests have views of their own.
    [JsonIgnore] public string TypeName => (MessageType is TeamChatMessageType.Message or TeamChatMessageType.Request && MyMessage ? "My" : "") + MessageType;

    internal const string CollectablesField = "ReceivedTeamCollectables";

    /// The game's own service does not read this: it decides by itself how long a message stays.
    public void SetMessageExpiration()
    {
        var days = MessageType switch
        {
            TeamChatMessageType.Request => 1,
            TeamChatMessageType.LeftTeam or TeamChatMessageType.JoinRequestDeclined or TeamChatMessageType.JoinRequestAccepted => 3,
            _ => 0,
        };
        if (days > 0)
            ExpiresAt = OlvixApi.AssumedBackendTime.AddDays(days).ToUnixTimestamp();
    }
}

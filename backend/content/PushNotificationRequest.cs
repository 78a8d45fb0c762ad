namespace Olvix;

/// Asks the push service to tell another player something. The game's own service delivers nothing.
public sealed class PushNotificationRequest<TGameNotificationData>
{
    [JsonProperty("player_id")] public string? RecipientPlayerID { get; set; }

    [JsonProperty("tokens")] public List<string>? Tokens { get; set; }

    [JsonProperty("title")] public string? Title { get; set; }
    [JsonProperty("body")] public string? Body { get; set; }
    [JsonProperty("data")] public TGameNotificationData? Data { get; set; }
}

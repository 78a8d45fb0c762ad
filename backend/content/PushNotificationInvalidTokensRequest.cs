namespace Olvix;

/// Asks the push service which of a player's tokens lead nowhere any more.
public sealed class PushNotificationInvalidTokensRequest
{
    [JsonProperty("player_id")] public string? PlayerID { get; set; }
}

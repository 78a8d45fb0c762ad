namespace Wendlow;

/// Messages to the machines of other players. The game's own service takes them, but can reach no machine, so nobody gets them.
partial class WendlowManager
{
    static readonly PerRun<ContentBackend?> OwnPushBackend = new(() => null);

    static ContentBackend PushBackend => OwnPushBackend.Value ?? throw NotYet();

    /// Takes the service for messages, and forgets those of the player's own tokens that lead nowhere any more.
    public static async Task SetPushBackend(ContentBackend pushBackend)
    {
        OwnPushBackend.Value = pushBackend;
        foreach (var token in await GetInvalidTokens() ?? [])
        {
            Log.Info($"Clearing invalid token: {token}");
            WendlowUserDataManager.ClearFirebaseToken(token);
        }
    }

    public static async Task<List<string>?> GetInvalidTokens() => (await PushBackend.SendPostRequest<List<string>>(
        "get_invalid_tokens.php", new PushNotificationInvalidTokensRequest { PlayerID = OlvixApi.PlayerID }))?.Data;

    public static async Task NotifyPlayer(string playerId, List<string>? tokens, WendlowNotificationType type, string title, string body)
    {
        if (tokens is null or [])
        {
            Log.Error("No tokens to send to");
            return;
        }
        Log.Info($"Sending push notification: {body}");
        await PushBackend.SendPostRequest<int>("send.php", new PushNotificationRequest<WendlowNotificationData>
        {
            RecipientPlayerID = playerId,
            Tokens = tokens,
            Title = title,
            Body = body,
            Data = new(type),
        });
    }
}

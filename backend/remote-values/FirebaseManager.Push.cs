namespace Olvix;

/// Messages from outside.
partial class FirebaseManager
{
    /// Gets this machine's address into the player's document, and listens from then on. False while there are no services.
    public static async Task<bool> AuthorizePushNotifications()
    {
        if (!Initialized || Services is not { Messaging: var messaging })
            return false;
        Log.Info("Requesting push notifications");
        await messaging.RequestPermission();
        if (await messaging.GetToken() is { Length: > 0 } token && Own.Value.SetPushToken is { } setPushToken)
            await setPushToken(token);
        messaging.TokenReceived -= OnTokenReceived;
        messaging.TokenReceived += OnTokenReceived;
        messaging.MessageReceived -= OnMessageReceived;
        messaging.MessageReceived += OnMessageReceived;
        return true;
    }

    public static void OnTokenReceived(object? sender, TokenReceived? received)
    {
        if (received != null)
        {
            // Whoever has the token can write to the player, so it stays out of the log.
            Log.Info($"Got firebase token of {received.Token.Length} characters");
            Own.Value.SetPushToken?.Invoke(received.Token).Forget();
        }
        foreach (var topic in Own.Value.GetPushTopics?.Invoke() ?? [])
            Services?.Messaging.Subscribe(topic).Forget();
    }

    public static void OnMessageReceived(object? sender, PushMessage message) => Own.Value.MessageReceived?.Invoke(sender, message);
}

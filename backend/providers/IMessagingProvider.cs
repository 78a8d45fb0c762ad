namespace Olvix;

/// Messages that reach the player from outside the game.
public interface IMessagingProvider
{
    /// This machine has a new address.
    event EventHandler<TokenReceived?>? TokenReceived;

    event EventHandler<PushMessage>? MessageReceived;

    Task RequestPermission();

    Task<string?> GetToken();

    Task Subscribe(string topic);
}

public sealed record TokenReceived(string Token);

/// Without a topic it is meant for this player alone.
public sealed record PushMessage(string Title, string Body, byte[] RawData, string? Topic = null);

using System.Security.Cryptography;

namespace Olvix;

/// Gives the machine an address, and hands the game what is delivered here. Nothing outside the process can reach it.
public sealed class LocalMessaging : IMessagingProvider
{
    const string TokenKey = "Push_Token";

    readonly HashSet<string> _topics = [];

    public event EventHandler<TokenReceived?>? TokenReceived;
    public event EventHandler<PushMessage>? MessageReceived;

    public Task RequestPermission() => Task.CompletedTask;

    public Task<string?> GetToken() => Task.FromResult<string?>(Preferences.Device.Text(TokenKey) ?? RenewToken());

    public Task Subscribe(string topic)
    {
        _topics.Add(topic);
        return Task.CompletedTask;
    }

    public string RenewToken()
    {
        var token = RandomNumberGenerator.GetHexString(32, lowercase: true);
        Preferences.Device.Set(TokenKey, token);
        TokenReceived?.Invoke(this, new(token));
        return token;
    }

    public void Deliver(PushMessage message)
    {
        if (message.Topic == null || _topics.Contains(message.Topic))
            MessageReceived?.Invoke(this, message);
    }
}

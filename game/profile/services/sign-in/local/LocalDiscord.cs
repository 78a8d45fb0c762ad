/*
 * Answers the Discord provider from memory, with `TestAccountViewController` in place of Discord's
 * own page. `Authorize` sets the user, `UpdateBearerToken` decides whether she is authenticated,
 * and `Connect` then reports ready or an error through `StatusChanged`, so they are to be called
 * in that order.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Wendlow;

/// Plays Discord with a test account. Nobody outside sees that she plays.
public sealed class LocalDiscord(TestAccountViewController accounts) : IDiscordClient
{
    Action<string, LogLevel>? _log;

    public event Action<DiscordStatus, string?, int>? StatusChanged;

    public DiscordStatus Status { get; private set; }
    public bool IsAuthenticated { get; private set; }
    public DiscordUser? CurrentUser { get; private set; }
    public string DefaultPresenceScopes => "presence";
    public DiscordActivity? Presence { get; private set; }

    /// It has nothing to tell but errors.
    public void AddLogCallback(Action<string, LogLevel> callback, LogLevel least) => _log += callback;

    public (string Verifier, string Challenge) CreateAuthorizationCodeVerifier()
    {
        var verifier = RandomNumberGenerator.GetHexString(64);
        // The hash's 32 bytes become 43 characters of Base64Url without padding.
        return (verifier, Base64Url.EncodeToString(SHA256.HashData(Encoding.ASCII.GetBytes(verifier))));
    }

    public void Authorize(DiscordAuthorization arguments, Action<DiscordResult, string, string> onComplete, CancellationToken token) =>
        accounts.Ask(SocialConnectProviderType.Discord, key =>
        {
            if (key == null)
            {
                onComplete(new(false, "Cancelled"), "", "");
                return;
            }
            // The first 16 hex digits fill the 64 bits of the id, so a key always gives the same
            // user: "00000000000000ff" followed by anything gives 255. A shorter key would throw,
            // but the controller hands out only keys of 32 digits.
            CurrentUser = new(Convert.ToUInt64(key[..16], 16));
            onComplete(new(true), RandomNumberGenerator.GetHexString(32), "local");
        }, token).Forget();

    public void UpdateBearerToken(string accessToken, Action<DiscordResult> onComplete)
    {
        // Any text but the empty one is accepted.
        IsAuthenticated = accessToken != "";
        if (!IsAuthenticated)
            _log?.Invoke("The token is empty.", LogLevel.Error);
        onComplete(new(IsAuthenticated));
    }

    public void Connect() => Become(IsAuthenticated ? DiscordStatus.Ready : DiscordStatus.Disconnected, IsAuthenticated ? null : "NotAuthenticated");

    public void Disconnect()
    {
        IsAuthenticated = false;
        // Cleared before `Become`, so that listeners no longer find a user.
        CurrentUser = null;
        Become(DiscordStatus.Disconnected, null);
    }

    public void UpdateRichPresence(DiscordActivity activity, Action<DiscordResult> onComplete)
    {
        // Presence is refused, and an earlier one dropped, unless the client is ready.
        Presence = Status == DiscordStatus.Ready ? activity : null;
        onComplete(new(Presence != null));
    }

    public void ClearRichPresence() => Presence = null;

    void Become(DiscordStatus status, string? error)
    {
        // Set before the event, because the provider's handler reads `Status` again through
        // `CurrentUser`.
        Status = status;
        StatusChanged?.Invoke(status, error, 0);
    }
}

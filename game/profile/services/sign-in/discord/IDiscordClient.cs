namespace Wendlow;

/// Discord's client, as far as the game needs it.
public interface IDiscordClient
{
    /// With the kind of error, if there was one, and its code.
    event Action<DiscordStatus, string?, int>? StatusChanged;

    DiscordStatus Status { get; }
    bool IsAuthenticated { get; }
    DiscordUser? CurrentUser { get; }
    string DefaultPresenceScopes { get; }

    void AddLogCallback(Action<string, LogLevel> callback, LogLevel least);

    (string Verifier, string Challenge) CreateAuthorizationCodeVerifier();

    /// Asks the player. The callback gets the code and the address that it was sent to.
    void Authorize(DiscordAuthorization arguments, Action<DiscordResult, string, string> onComplete, CancellationToken token);

    void UpdateBearerToken(string accessToken, Action<DiscordResult> onComplete);

    void Connect();

    void Disconnect();

    void UpdateRichPresence(DiscordActivity activity, Action<DiscordResult> onComplete);

    void ClearRichPresence();
}

public enum DiscordStatus
{
    Disconnected,
    Connecting,
    Ready,
}

public enum DiscordActivity
{
    Playing,
}

public sealed record DiscordUser(ulong Id);

public sealed record DiscordResult(bool Successful, string Error = "");

public sealed record DiscordAuthorization(ulong ClientId, string Scopes, string CodeChallenge);

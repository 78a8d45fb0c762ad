/*
 * Signs the player in to Discord through a chain of callbacks, which `Connect` turns into one
 * awaited result. `StartOAuthFlow` asks for a code, `ExchangeCode` trades it for tokens,
 * `UseTokens` stores them and connects the client, and `OnStatusChanged` ends the chain.
 * `_pendingConnect` and `_hasFailed` are how these steps tell `Connect` that it can stop waiting
 * and how it went. `Init` has to come first, as it makes the client and the token backend; without
 * them a sign-in fails at once.
 */
using System.Globalization;

namespace Wendlow;

/// The player grants a code, the token service makes tokens of it, and with these the client learns who she is and shows that she plays.
public sealed class SocialConnectDiscordProvider() : SocialConnectProvider(SocialConnectProviderType.Discord)
{
    ContentBackend? _contentBackend;
    IDiscordClient? _client;
    DiscordConfig? _discordConfig;
    /// <summary>
    /// Kept from `StartOAuthFlow` until the code arrives, because the exchange must present the
    /// verifier that belongs to the challenge sent. A new flow overwrites it.
    /// </summary>
    string? _codeVerifier;
    SetDiscordTokensDelegate? _setDiscordTokens;
    GetDiscordTokensDelegate? _getDiscordTokens;
    /// <summary>
    /// True from the start of `Connect` until `ClientReady` or `GiveUp` clears it. Answers that
    /// arrive later see it false and are dropped.
    /// </summary>
    bool _pendingConnect;

    /// The client may still be ready from an earlier sign-in, which proves nothing about this one.
    bool _hasFailed;

    public delegate void SetDiscordTokensDelegate(string? accessToken, string? refreshToken);

    public delegate (string? Access, string? Refresh) GetDiscordTokensDelegate();

    public DiscordUser? CurrentUser => _client is { Status: DiscordStatus.Ready } ? _client.CurrentUser : null;

    /// <summary>
    /// Stricter than `CurrentUser`, which asks only for the ready status: presence also needs an
    /// authenticated client.
    /// </summary>
    IDiscordClient? ReadyClient => _client is { Status: DiscordStatus.Ready, IsAuthenticated: true } ? _client : null;
    /// <summary>
    /// Needs the configuration, so it may be read only after `Init` has found one. `Disconnect`
    /// ensures that by checking `_contentBackend`, which is set later than the configuration.
    /// </summary>
    string ClientId => Text(_discordConfig!.ApplicationId);

    /// <summary>
    /// Call it before `Init` if kept tokens are to be refreshed at the start, since `Init` looks
    /// for the getter only once.
    /// </summary>
    public void InitDiscordTokensDelegate(SetDiscordTokensDelegate? setDiscordTokens, GetDiscordTokensDelegate? getDiscordTokens)
    {
        _setDiscordTokens = setDiscordTokens;
        _getDiscordTokens = getDiscordTokens;
    }

    public override async Task Init(GetPlatformIdDelegate getPlatformId, SetPlatformIdDelegate? setUserPlatformId, GetLocalUserDelegate getLocalUser,
        GetRemoteUserDelegate<BaseUserData> getRemoteUser)
    {
        await base.Init(getPlatformId, setUserPlatformId, getLocalUser, getRemoteUser);
        _discordConfig = SignInKits.Current.DiscordConfig;
        if (_discordConfig == null)
        {
            Log.Warning("The Discord configuration asset \"OlvixDiscordConfig\" was not found.");
            // `_client` and `_contentBackend` stay null, so `StartOAuthFlow` gives up and
            // `Disconnect` revokes nothing.
            return;
        }
        _contentBackend = SignInKits.Current.MakeTokenClient();
        _client = SignInKits.Current.MakeDiscordClient();
        _client.AddLogCallback(OnLog, LogLevel.Error);
        _client.StatusChanged += OnStatusChanged;
        // The line only notes that she is signed out. No account is made for her: she signs in when she wants to.
        if (GetPlatformId(ProviderType) == null)
            Log.Info("Discord user not logged in create a provisional one...");
        else if (_getDiscordTokens == null)
            Log.Error("Discord user seems set but no tokens found...");
        else
        {
            Log.Info("Discord user already logged in, refreshing token...");
            // Not awaited, so `Init` does not wait for the token service.
            RefreshToken(_getDiscordTokens().Refresh).Forget();
        }
    }

    public override async Task<(bool Success, BaseUserData? Remote)> Connect()
    {
        // Both flags are set before the flow starts, since `StartOAuthFlow` can give up before it
        // returns, and setting them afterwards would wipe out that answer.
        _pendingConnect = true;
        _hasFailed = false;
        // Giving up here also clears `_pendingConnect`, so that a code or token reply still under
        // way is not used.
        if (!await WaitForService(StartOAuthFlow, () => !_pendingConnect))
            GiveUp();
        // The client's status may follow its last answer.
        await Game.NextFrame(Game.RunToken);
        if (_hasFailed || _client is not { Status: DiscordStatus.Ready })
            return (false, null);
        if (CurrentUser is not { } user)
        {
            Log.Error("Discord user is null");
            return (false, null);
        }
        Log.Info("Discord logged in as " + Masked(Text(user.Id)));
        return await Link(Text(user.Id));
    }

    public override async Task Disconnect()
    {
        // The tokens are read and revoked before the next step clears them. The replies are not
        // looked at, so a refused revocation does not keep her signed in here.
        if (_getDiscordTokens?.Invoke() is { } tokens && _contentBackend != null)
            foreach (var token in new[] { tokens.Access, tokens.Refresh })
                await Post("revoke.php", new DiscordTokenRevokeRequest { Token = token, ClientId = ClientId });
        _setDiscordTokens?.Invoke(null, null);
        // Besides forgetting the account, this makes a `RefreshToken` under way ignore its reply,
        // as it looks for the id again.
        SetUserPlatformId?.Invoke(ProviderType, null);
        _client?.ClearRichPresence();
        _client?.Disconnect();
    }

    public override void SessionStarted()
    {
        if (ReadyClient != null)
            RefreshActivity();
    }

    public override void SessionQuit() => ReadyClient?.ClearRichPresence();

    public (string? Access, string? Refresh) GetDiscordTokens()
    {
        if (_getDiscordTokens == null)
            Log.Error("GetDiscordTokensDelegate is not set");
        // Without a getter the result is a pair of nulls.
        return _getDiscordTokens?.Invoke() ?? default;
    }

    public IDiscordClient? GetClient()
    {
        if (ReadyClient == null)
            Log.Warning("Discord client is not ready or authenticated.");
        return ReadyClient;
    }

    static string Text(ulong id) => id.ToString(CultureInfo.InvariantCulture);

    static void OnLog(string message, LogLevel severity) => Log.Error($"Discord :: {severity} - {message}");

    void GiveUp()
    {
        _pendingConnect = false;
        _hasFailed = true;
    }

    void StartOAuthFlow(CancellationToken token)
    {
        if (_client == null)
        {
            GiveUp();
            return;
        }
        var (verifier, challenge) = _client.CreateAuthorizationCodeVerifier();
        _codeVerifier = verifier;
        // Only the challenge goes out now. The verifier follows in the exchange, which proves that
        // both requests come from the same place.
        _client.Authorize(new(_discordConfig!.ApplicationId, _client.DefaultPresenceScopes, challenge), OnAuthorizeResult, token);
    }

    void OnAuthorizeResult(DiscordResult result, string code, string redirectUri)
    {
        Log.Info($"Discord authorization result: [{result.Error}] [{redirectUri}]");
        // A code that comes after `Connect` has given up is not exchanged, even if the
        // authorization went well.
        if (result.Successful && _pendingConnect)
            ExchangeCode(new() { Code = code, CodeVerifier = _codeVerifier, RedirectURL = redirectUri, ClientId = ClientId }).Forget();
        else
            GiveUp();
    }

    async Task ExchangeCode(DiscordCodeExchangeRequest request)
    {
        Log.Info("Discord code exchange starts.");
        var reply = await Post("exchange.php", request);
        Log.Info($"Discord code exchange: success {reply?.Success}, code {reply?.Code}");
        // She may have been told meanwhile that it took too long.
        if (!_pendingConnect || !UseTokens(reply))
            GiveUp();
    }

    /// <summary>
    /// Runs without a waiting `Connect`. A bad reply is only logged by `UseTokens`, and the kept
    /// tokens stay as they were.
    /// </summary>
    async Task RefreshToken(string? refreshToken)
    {
        var reply = await Post("refresh.php", new DiscordTokenRefreshRequest { RefreshToken = refreshToken, ClientId = ClientId });
        // She may have signed out meanwhile.
        if (GetPlatformId(ProviderType) != null)
            UseTokens(reply);
    }

    Task<ContentBackendResult<DiscordCodeExchangeResponse>?> Post(string endpoint, object request) =>
        _contentBackend!.SendPostRequest<DiscordCodeExchangeResponse>(endpoint, request);

    /// <summary>
    /// True means that the tokens were taken over, not that the client is connected. A reply with
    /// `Success` true but a `Code` of 5 is refused, as is one without data.
    /// </summary>
    bool UseTokens(ContentBackendResult<DiscordCodeExchangeResponse>? reply)
    {
        if (reply is not { Success: true, Code: 0, Data: { } tokens })
        {
            Log.Error("Error fetching Discord tokens...");
            return false;
        }
        Log.Info("Discord tokens received.");
        // Both tokens are replaced together, so the next start refreshes with the newest one.
        _setDiscordTokens?.Invoke(tokens.AccessToken, tokens.RefreshToken);
        // The update's own result is passed over, because the outcome comes through
        // `OnStatusChanged`. With `LocalDiscord`, an empty token makes `Connect` report
        // "NotAuthenticated", which leads to `GiveUp`.
        _client!.UpdateBearerToken(tokens.AccessToken ?? "", _ => _client.Connect());
        return true;
    }

    /// <summary>
    /// A status other than ready ends the wait only if it brings an error. Connecting, or a plain
    /// disconnect, leaves the flags alone.
    /// </summary>
    void OnStatusChanged(DiscordStatus status, string? error, int errorCode)
    {
        if (error != null)
            Log.Error($"Discord Error: {error}, code: {errorCode}");
        if (status == DiscordStatus.Ready)
            ClientReady();
        else if (error != null)
            GiveUp();
    }

    void ClientReady()
    {
        if (CurrentUser is { } user)
            Log.Info("Discord current user id :: " + Masked(Text(user.Id)));
        // Lets a waiting `Connect` go on. After a refresh at the start nobody waits, and this
        // changes nothing.
        _pendingConnect = false;
        RefreshActivity();
    }

    /// <summary>
    /// Callers must know that the client exists: `SessionStarted` checks it, and `ClientReady` is
    /// called by the client's own event.
    /// </summary>
    void RefreshActivity() => _client!.UpdateRichPresence(DiscordActivity.Playing, result =>
    {
        if (result.Successful)
            Log.Info("Rich presence updated!");
        else
            Log.Error("Failed to update rich presence");
    });
}

/*
 * Connects a player to her Apple account. `Init` creates the Apple manager where the platform
 * supports it, and a node in the scene then updates it each frame, which is what delivers its
 * answers. `Connect` runs `DoLogin` for the user id and passes that to the base class's `Link`,
 * which stores it or returns the other player it belongs to. Tokens are fetched on the way, but
 * the sign-in does not depend on them.
 */
using System.Text;

namespace Wendlow;

/// Signs in only on Apple's phones. On a desktop each attempt would fail: the menu always hides its button.
public sealed class SocialConnectAppleProvider() : SocialConnectProvider(SocialConnectProviderType.Apple)
{
    static readonly SocialConnectResult Failure = new(false, null, null);

    SetAppleTokensDelegate? _setAppleTokens;
    ContentBackend _contentBackend = null!;

    public delegate void SetAppleTokensDelegate(string? accessToken, string? refreshToken);

    public static bool IsPlatformSupported => SignInKits.Current.Apple.IsCurrentPlatformSupported;

    public bool IsInitialised { get; private set; }
    public IAppleManager? AppleManager { get; private set; }

    public void InitAppleTokensDelegate(SetAppleTokensDelegate? setAppleTokens) => _setAppleTokens = setAppleTokens;

    /// <summary>
    /// Delegates and token client are renewed at each call, but the manager and its updating node
    /// are made once.
    /// </summary>
    public override async Task Init(GetPlatformIdDelegate getPlatformId, SetPlatformIdDelegate? setUserPlatformId, GetLocalUserDelegate getLocalUser,
        GetRemoteUserDelegate<BaseUserData> getRemoteUser)
    {
        await base.Init(getPlatformId, setUserPlatformId, getLocalUser, getRemoteUser);
        _contentBackend = SignInKits.Current.MakeTokenClient();
        if (IsInitialised)
            return;
        if (!IsPlatformSupported)
            Log.Info("The Sign in with Apple manager is not supported on this platform.");
        else if (AppleManager != null)
            Log.Info("The Sign in with Apple manager is already initialised.");
        else
            CreateManager();
    }

    /// <summary>
    /// `AppleManager` cannot be null behind this check, because `CreateManager` sets it before
    /// `IsInitialised`.
    /// </summary>
    public void UpdateManual()
    {
        if (IsInitialised)
            AppleManager!.Update();
    }

    public override async Task<(bool Success, BaseUserData? Remote)> Connect()
    {
        if (await DoLogin() is not { IsSuccessful: true, UserId: { } userId })
        {
            Log.Error("Apple login failed.");
            return (false, null);
        }
        Log.Info($"Apple logged in as {Masked(userId)}...");
        return await Link(userId);
    }

    /// <summary>
    /// Clears only the stored id, which is what being connected rests on.
    /// </summary>
    public override Task Disconnect()
    {
        SetUserPlatformId?.Invoke(ProviderType, null);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Failure covers an unsupported platform, a refusal, a timeout and a credential of another
    /// kind alike; the caller cannot tell them apart.
    /// </summary>
    public async Task<SocialConnectResult> DoLogin()
    {
        if (AppleManager is not { } manager)
            return Failure;
        // An id already stored is returned without a dialog, and no tokens are fetched on this
        // path.
        if (GetPlatformId(ProviderType) is { Length: > 0 } known)
            return new(true, known, null);
        Log.Info("Connecting with apple");
        AppleCredential? credential = null;
        var refused = false;
        // Both callbacks run during a manager update and only set a local, which the condition
        // then sees. If neither comes within the 180 seconds of `Patience`, `credential` is still
        // null and the check below returns `Failure`.
        await WaitForService(
            token => manager.LoginWithAppleId(AppleLoginOptions.IncludeFullName | AppleLoginOptions.IncludeEmail, it => credential = it,
                _ => refused = true, token),
            () => credential != null || refused);
        if (credential is not AppleIdCredential apple)
            return Failure;
        // Both values must be present and not empty for the exchange. Otherwise it is skipped and
        // the sign-in still succeeds.
        if (apple is { AuthorizationCode: { Length: > 0 } code, IdentityToken: { Length: > 0 } identity })
            await FetchTokens(Encoding.UTF8.GetString(code), Encoding.UTF8.GetString(identity));
        return new(true, apple.User, null);
    }

    void CreateManager()
    {
        // The manager has had one update before anything else can reach it. `IsInitialised` comes
        // last, since `UpdateManual` does nothing until it is true.
        var manager = SignInKits.Current.Apple.CreateManager();
        manager.Update();
        AppleManager = manager;
        Scene.Kept.Add(new GameAppleConnectUpdater { Name = "GameAppleConnectUpdater" }).Init(UpdateManual);
        Log.Info("Apple initialised");
        IsInitialised = true;
    }

    /// The link holds without them.
    async Task FetchTokens(string code, string identity)
    {
        var request = new Dictionary<string, string> { ["authorization_code"] = code, ["identity_token"] = identity };
        // A failed request, a code other than 0 or an answer without data ends here with a log
        // entry, and `_setAppleTokens` is not called, so tokens stored earlier are not
        // overwritten.
        if (await _contentBackend.SendPostRequest<AppleTokensResult>("get_siwa_tokens.php", request) is not { Success: true, Code: 0, Data: { } tokens })
        {
            Log.Error("Error fetching Sign in with Apple tokens...");
            return;
        }
        Log.Info("Sign in with Apple tokens received.");
        _setAppleTokens?.Invoke(tokens.AccessToken, tokens.RefreshToken);
    }
}

/// <summary>
/// The answer of the token exchange. A field missing from the JSON stays null and is passed on as
/// null.
/// </summary>
public sealed class AppleTokensResult
{
    [JsonProperty("access_token")] public string? AccessToken { get; set; }
    [JsonProperty("refresh_token")] public string? RefreshToken { get; set; }
}

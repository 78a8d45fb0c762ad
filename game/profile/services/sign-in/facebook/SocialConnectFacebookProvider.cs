/*
 * Signs the player in with Facebook and links the user id of the access token. `Init` prepares the
 * kit, and login and profile requests turn the kit's callbacks into tasks through `WaitForService`
 * or a completion source. While the kit is not initialized, logins and pictures fail at once
 * instead of waiting.
 */
namespace Wendlow;

/// The account is the user of the access token that a login leaves.
public sealed class SocialConnectFacebookProvider() : SocialConnectProvider(SocialConnectProviderType.Facebook)
{
    /// <summary>
    /// Chooses which permissions `DoLoginWithFacebook` asks for, so it has to be set before the
    /// login.
    /// </summary>
    static readonly PerRun<bool> AsksAsGame = new(() => false);

    public static bool GamingPermissions
    {
        get => AsksAsGame.Value;
        set => AsksAsGame.Value = value;
    }

    static IFacebookKit Kit => SignInKits.Current.Facebook;

    /// Does not wait until the kit is ready.
    public override async Task Init(GetPlatformIdDelegate getPlatformId, SetPlatformIdDelegate? setUserPlatformId, GetLocalUserDelegate getLocalUser,
        GetRemoteUserDelegate<BaseUserData> getRemoteUser)
    {
        await base.Init(getPlatformId, setUserPlatformId, getLocalUser, getRemoteUser);
        // `SessionStarted` comes through here again. A kit that is already initialized is only
        // activated, and its token is not refreshed.
        if (Kit.IsInitialized)
        {
            Activate();
            return;
        }
        Kit.Init(() =>
        {
            Activate();
            // Without a linked account there is no token worth refreshing.
            if (string.IsNullOrEmpty(GetPlatformId(ProviderType)))
                return;
            Log.Info("Refreshing access token...");
            Kit.RefreshCurrentAccessToken();
        });
    }

    /// <summary>
    /// Passes on the delegates that the provider already holds, so the first `Init` must have come
    /// before.
    /// </summary>
    public override void SessionStarted() => Init(GetPlatformId, SetUserPlatformId, GetLocalUser, GetRemoteUser).Forget();

    public override async Task<(bool Success, BaseUserData? Remote)> Connect()
    {
        if (!await LoginWithFacebook() || !Kit.IsLoggedIn)
        {
            Log.Error("Facebook login failed.");
            return (false, null);
        }
        // Being logged in is not enough: the account's id is taken from the token.
        if (Kit.CurrentAccessToken is not { } token)
        {
            Log.Error("Facebook login failed, Could not fetch user info");
            return (false, null);
        }
        var player = new GameFacebookPlayerData(token.UserId);
        Log.Info("Facebook logged in as " + Masked(player.FacebookId));
        return await Link(player.FacebookId);
    }

    public override Task Disconnect()
    {
        if (Kit.IsInitialized)
            Kit.LogOut();
        SetUserPlatformId?.Invoke(ProviderType, null);
        return Task.CompletedTask;
    }

    public async Task<bool> LoginWithFacebook()
    {
        // Null means no answer yet. A refused login also ends the wait, with false, so the value
        // is compared once more after it.
        bool? success = null;
        return await WaitForService(token => DoLoginWithFacebook(it => success = it, token), () => success != null) && success == true;
    }

    public async Task<GameFacebookPlayerData?> GetMyInfo()
    {
        FacebookResult? result = null;
        await WaitForService(_ => Kit.Get("me?fields=id", it => result = it), () => result != null);
        // Good values without an "id" give a player with an empty id, not null.
        if (result is { IsGood: true, Values: { } values })
            return new(values.GetValueOrDefault("id")?.ToString() ?? "");
        Log.Info($"GetMyInfo :: Got error from fb\n{result?.Error}");
        return null;
    }

    public async Task<Picture?> GetFacebookProfileImage(string facebookId, int width, int height)
    {
        // Completes at the first answer; `TrySetResult` lets a second one pass without throwing.
        var image = new TaskCompletionSource<Picture?>();
        DoGetFacebookProfileImage(facebookId, it => image.TrySetResult(it), width, height);
        // The second await returns at once, since the task is complete by then. An answer that
        // takes longer than `Patience` is ignored.
        return await image.Task.Within(Patience) ? await image.Task : null;
    }

    static void DoLoginWithFacebook(Action<bool> onComplete, CancellationToken token)
    {
        string[] permissions = GamingPermissions ? ["gaming_profile", "gaming_user_picture"] : ["public_profile"];
        if (Kit.IsInitialized)
            Kit.LogInWithReadPermissions(permissions, result => onComplete(result.IsGood && Kit.IsLoggedIn), token);
        else
            onComplete(false);
    }

    static void DoGetFacebookProfileImage(string facebookId, Action<Picture?> onComplete, int width, int height)
    {
        if (Kit.IsInitialized)
            Kit.Get($"{Uri.EscapeDataString(facebookId)}/picture?width={width}&height={height}", result => onComplete(result.IsGood ? result.Texture : null));
        else
            onComplete(null);
    }

    /// <summary>
    /// The kit's callback says only that it has finished, so whether it is initialized is checked
    /// here.
    /// </summary>
    static void Activate()
    {
        if (!Kit.IsInitialized)
        {
            Log.Error("Failed to Initialize the Facebook SDK");
            return;
        }
        Log.Info("Facebook SDK initialized");
        Kit.ActivateApp();
        // The local kit reports nothing. A real one has to ask `PrivacyChoice` before it heeds this.
        Kit.AdvertiserTrackingEnabled = true;
    }
}

public sealed record GameFacebookPlayerData(string FacebookId);

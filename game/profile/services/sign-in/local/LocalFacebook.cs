/*
 * Answers the Facebook provider from memory. `CurrentAccessToken` is its whole login state: a
 * login through the test account's popup sets it, `LogOut` clears it, and `Get` answers from it.
 */
namespace Wendlow;

/// Plays Facebook with a test account. Nobody outside hears of anything.
public sealed class LocalFacebook(TestAccountViewController accounts) : IFacebookKit
{
    public bool IsInitialized { get; private set; }
    public bool IsLoggedIn => CurrentAccessToken != null;
    public bool AdvertiserTrackingEnabled { get; set; }
    public FacebookAccessToken? CurrentAccessToken { get; private set; }

    public void Init(Action onComplete)
    {
        // Set before the callback, which runs at once and checks it in `Activate`.
        IsInitialized = true;
        onComplete();
    }

    public void ActivateApp() { }

    /// Its tokens never run out.
    public void RefreshCurrentAccessToken() { }

    public void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<FacebookResult> onComplete, CancellationToken token) =>
        accounts.Ask(SocialConnectProviderType.Facebook, key =>
        {
            // Set before the answer, since the provider's callback reads `IsLoggedIn`. A cancelled
            // login also drops an earlier token.
            CurrentAccessToken = key == null ? null : new(key, permissions);
            onComplete(new(Cancelled: key == null));
        }, token).Forget();

    public void LogOut() => CurrentAccessToken = null;

    /// <summary>
    /// Pictures end in the error, so `GetFacebookProfileImage` gives null here.
    /// </summary>
    public void Get(string path, Action<FacebookResult> onComplete) => onComplete(CurrentAccessToken is { } token && path == "me?fields=id"
        ? new(Values: new Dictionary<string, object?> { ["id"] = token.UserId })
        : new(Error: "A test account has nothing but its id, and only while it is signed in."));
}

/*
 * Lets the Facebook provider work with any kit that answers through callbacks. Each request ends
 * in a `FacebookResult`, whose contents depend on what was asked for.
 */
namespace Wendlow;

/// Facebook's login, as far as the game needs it.
public interface IFacebookKit
{
    bool IsInitialized { get; }
    bool IsLoggedIn { get; }
    bool AdvertiserTrackingEnabled { get; set; }
    FacebookAccessToken? CurrentAccessToken { get; }

    void Init(Action onComplete);

    void ActivateApp();

    void RefreshCurrentAccessToken();

    void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<FacebookResult> onComplete, CancellationToken token);

    void LogOut();

    void Get(string path, Action<FacebookResult> onComplete);
}

public sealed record FacebookAccessToken(string UserId, IReadOnlyList<string> Permissions);

public sealed record FacebookResult(bool Cancelled = false, string? Error = null, IReadOnlyDictionary<string, object?>? Values = null, Picture? Texture = null)
{
    /// <summary>
    /// An empty error text counts as none. `Values` and `Texture` may still be null in a good
    /// result.
    /// </summary>
    public bool IsGood => !Cancelled && string.IsNullOrEmpty(Error);
}

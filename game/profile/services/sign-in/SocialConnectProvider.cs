namespace Wendlow;

/// One kind of outside account. The player is connected as long as her document holds its id.
public abstract class SocialConnectProvider(SocialConnectProviderType providerType) : ISessionListener
{
    /// Seconds that a sign-in may take, the player's typing included.
    public const float Patience = 180;

    public delegate string? GetPlatformIdDelegate(SocialConnectProviderType provider);

    public delegate void SetPlatformIdDelegate(SocialConnectProviderType provider, string? val);

    public delegate BaseUserData GetLocalUserDelegate();

    public delegate Task<T?> GetRemoteUserDelegate<T>(SocialConnectProviderType provider, string identifier) where T : BaseUserData;

    public delegate void SetUserStringDelegate(string val);

    public SocialConnectProviderType ProviderType => providerType;

    protected GetPlatformIdDelegate GetPlatformId { get; private set; } = null!;
    protected SetPlatformIdDelegate? SetUserPlatformId { get; private set; }
    protected GetLocalUserDelegate GetLocalUser { get; private set; } = null!;
    protected GetRemoteUserDelegate<BaseUserData> GetRemoteUser { get; private set; } = null!;

    /// Whoever knows an id can take the journey, so the log gets only its beginning.
    public static string Masked(string id) => id[..Math.Min(4, id.Length / 4)] + "…";

    public virtual void SessionStarted() { }

    public virtual void SessionEnded() { }

    public virtual void SetSessionId(int sessionId) { }

    public virtual void SessionQuit() { }

    public virtual Task Init(GetPlatformIdDelegate getPlatformId, SetPlatformIdDelegate? setUserPlatformId, GetLocalUserDelegate getLocalUser,
        GetRemoteUserDelegate<BaseUserData> getRemoteUser)
    {
        GetPlatformId = getPlatformId;
        SetUserPlatformId = setUserPlatformId;
        GetLocalUser = getLocalUser;
        GetRemoteUser = getRemoteUser;
        return Task.CompletedTask;
    }

    /// `Remote` is another player to whom the account leads already. Then she is not connected yet, and has to choose.
    public abstract Task<(bool Success, BaseUserData? Remote)> Connect();

    public abstract Task Disconnect();

    /// False when `isDone` has not come true in time. The token that `begin` gets ends with the wait, and takes the service's dialog with it.
    protected static async Task<bool> WaitForService(Action<CancellationToken> begin, Func<bool> isDone)
    {
        using var over = CancellationTokenSource.CreateLinkedTokenSource(Game.RunToken);
        var end = Game.RealTime + Patience;
        begin(over.Token);
        await Game.Until(() => isDone() || Game.RealTime > end, over.Token);
        var done = isDone();
        over.Cancel();
        return done;
    }

    protected async Task<(bool Success, BaseUserData? Remote)> Link(string userId)
    {
        var local = GetLocalUser();
        if (await GetRemoteUser(ProviderType, userId) is { } remote && remote.PlayerId != local.PlayerId)
            return (true, remote);
        SetUserPlatformId?.Invoke(ProviderType, userId);
        return (true, null);
    }
}

/// How a sign-in has ended.
public sealed record SocialConnectResult(bool IsSuccessful, string? UserId, string? Name);

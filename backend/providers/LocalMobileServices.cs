namespace Olvix;

/// Settings and statistics that reach the game's own service and nothing else; messages never leave the program. Crashes are reported in the log.
public sealed class LocalMobileServices(ContentBackend content, KolvaneWww www) : IMobileServices
{
    public IRemoteConfigProvider RemoteConfig { get; } = new LocalRemoteConfig(content);
    public IEventsProvider Events { get; } = new LocalEvents(www);
    public IMessagingProvider Messaging { get; } = new LocalMessaging();

    public bool CrashReportsEnabled { get; set; }

    public Task<bool> CheckAndFixDependencies() => Task.FromResult(true);

    public void SetCrashUserId(string userId)
    {
        if (CrashReportsEnabled)
            Log.Info($"The errors below are those of player {userId}.");
    }
}

namespace Olvix;

/// The services behind `FirebaseManager`: settings, statistics, messages and reports of crashes.
public interface IMobileServices
{
    IRemoteConfigProvider RemoteConfig { get; }
    IEventsProvider Events { get; }
    IMessagingProvider Messaging { get; }

    bool CrashReportsEnabled { get; set; }

    /// False when the services cannot be used on this machine.
    Task<bool> CheckAndFixDependencies();

    void SetCrashUserId(string userId);
}

namespace Olvix;

/// Holds while a setting is on. Before the services are there it never does, whatever the default says.
public sealed class FirebaseBoolConfigCondition(string remoteConfigKey) : ICondition
{
    public string RemoteConfigKey => remoteConfigKey;

    public bool Evaluate() => FirebaseManager.Initialized && FirebaseManager.GetRemoteConfigBoolValue(RemoteConfigKey);
}

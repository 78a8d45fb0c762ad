namespace Wendlow;

/// Lets the economy read remote settings.
public sealed class FirebaseBridge : IEconomyFirebaseBridge
{
    public int GetInt(string key) => FirebaseManager.HasRemoteConfigValue(key) ? FirebaseManager.GetRemoteConfigIntValue(key) : -1;
}

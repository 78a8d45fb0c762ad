namespace Wendlow;

/// Lets the economy read remote settings.
public sealed class FirebaseBridge : IEconomyFirebaseBridge
{
    public int GetInt(string key) => FirebaseManager.GetRemoteConfigIntValue(key);
}

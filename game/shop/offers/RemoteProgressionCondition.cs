namespace Wendlow;

/// The player has the experience that the service asks for under this key.
public sealed class RemoteProgressionCondition(string remoteConfigKey) : ICondition
{
    public bool Evaluate() => EconomyManager.Current != null
        && EconomyManager.Instance.ProgressionCurrencyAmount >= FirebaseManager.GetRemoteConfigIntValue(remoteConfigKey);
}

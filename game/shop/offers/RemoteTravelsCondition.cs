namespace Wendlow;

/// The player has come to as many cities as the service asks for under this key.
public sealed class RemoteTravelsCondition(string remoteConfigKey) : ICondition
{
    public bool Evaluate() => WendlowUserDataManager.CurrentJourney.CompletedBoards.Count >= FirebaseManager.GetRemoteConfigIntValue(remoteConfigKey);
}

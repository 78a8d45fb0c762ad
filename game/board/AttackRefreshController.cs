namespace Wendlow;

/// Hears when the player comes back to the game: others may have raided her locals meanwhile.
public sealed class AttackRefreshController(BoardViewController boardViewController) : ISessionListener
{
    public BoardViewController BoardViewController => boardViewController;

    public void SessionStarted()
    {
        Log.Info("Session started, loading attacks");
        if (boardViewController.AttacksInitialized && FirebaseManager.GetRemoteConfigBoolValue("pvp_attack_enabled"))
            boardViewController.LoadAttacks().Forget();
    }

    public void SessionEnded() { }

    public void SetSessionId(int sessionId) { }

    public void SessionQuit() { }
}

namespace Olvix;

/// Hears when the player turns to the game and away from it.
public interface ISessionListener
{
    void SessionStarted();

    void SessionEnded();

    /// How often the game has been started on this machine.
    void SetSessionId(int sessionId);

    void SessionQuit();
}

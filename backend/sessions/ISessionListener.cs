namespace Olvix;

/// Hears when the player turns to the game and away from it.
public interface ISessionListener
{
    /// She has come back to the window. The start of the game itself is not told here.
    void SessionStarted();

    void SessionEnded();

    /// How often the game has been started on this machine.
    void SetSessionId(int sessionId);

    void SessionQuit();
}

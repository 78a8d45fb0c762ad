namespace Wendlow;

/// Something on the board that looks again when the player's progress has changed.
public interface IBoardUpdateListener
{
    void OnBoardUpdate();
}

namespace Wendlow;

/// Whoever keeps statistics of what happens on the board. Nobody calls `OnOutOfContent` here: the home screen tells when all cities are done.
public interface IBoardViewTrackingListener
{
    // Landmarks are only counted, so their index is always 0.
    void OnLandmarkVisited(int landmarkIndex);
    void OnLandmarkCompleted(int landmarkIndex);

    void OnJobCompleted(string jobItemType);
    void PlayRound(int diceResult, string landingTileType);
    void OnOutOfContent();
}

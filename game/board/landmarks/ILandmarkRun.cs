namespace Wendlow;

/// The screen that leads the player along the path to a landmark, as the board's questions see it.
public interface ILandmarkRun : IClosableViewController
{
    /// She has bought another try at the question that she has just failed.
    bool PlayOnBought { get; set; }

    string GetLandmarkName();
    void ShowLandmarkInfo(bool show);
    void AddEventCurrencyAmount(int amount);
    void UpdateProgress(bool success);
    Task ShowCheckpointAnimation(CancellationToken token);
    Task FailedQuestion(CancellationToken token);
    void Complete();
}

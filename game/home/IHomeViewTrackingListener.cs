namespace Wendlow;

/// Whoever keeps statistics of how far players come. Nobody calls `OnLevelUp` here: levels are told to the `IExperienceLevelUpTrackingController`.
public interface IHomeViewTrackingListener
{
    void OnOutOfContent();
    void OnLevelUp();
}

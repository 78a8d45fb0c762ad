namespace Wendlow;

/// Whoever keeps statistics of how far players come. Of levels only an `IExperienceLevelUpTrackingController` is told.
public interface IHomeViewTrackingListener
{
    void OnOutOfContent();
    void OnLevelUp();
}

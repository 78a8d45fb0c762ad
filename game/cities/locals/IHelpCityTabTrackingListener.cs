namespace Wendlow;

/// Whoever keeps statistics of the help that the locals get. Of levels only an `IExperienceLevelUpTrackingController` is told.
public interface IHelpCityTabTrackingListener
{
    void OnHelpLocalUpgrade(string city, string local, int step);
    void OnLevelUp();
    void OnOutOfContent();
}

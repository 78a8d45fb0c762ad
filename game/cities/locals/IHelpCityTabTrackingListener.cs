namespace Wendlow;

/// Whoever keeps statistics of the help that the locals get. A repair is told like a step of help, with the number of the last one.
/// Nobody calls `OnLevelUp` here: levels are told to the `IExperienceLevelUpTrackingController`.
public interface IHelpCityTabTrackingListener
{
    void OnHelpLocalUpgrade(string city, string local, int step);
    void OnLevelUp();
    void OnOutOfContent();
}

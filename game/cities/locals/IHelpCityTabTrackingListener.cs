namespace Wendlow;

/// Whoever keeps statistics of the help that the locals get.
public interface IHelpCityTabTrackingListener
{
    void OnHelpLocalUpgrade(string city, string local, int step);
    void OnLevelUp();
    void OnOutOfContent();
}

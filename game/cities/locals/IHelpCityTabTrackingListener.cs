namespace Wendlow;

/// Whoever keeps statistics of the help that the locals get. A repair is told like a step of help, with the number of the last one.
public interface IHelpCityTabTrackingListener
{
    void OnHelpLocalUpgrade(string city, string local, int step);
    void OnLevelUp();
    void OnOutOfContent();
}

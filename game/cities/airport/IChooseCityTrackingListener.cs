namespace Wendlow;

/// Whoever keeps statistics of where players choose to go next.
public interface IChooseCityTrackingListener
{
    void OnTravel(string destination, bool chooseDestination, bool fromWorldMap, bool unlockPurchase);
    void OnShowOutOfContent();
}

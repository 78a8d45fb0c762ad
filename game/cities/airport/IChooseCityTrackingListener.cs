namespace Wendlow;

/// Whoever keeps statistics of where players choose to go next. A destination is the city's location id.
public interface IChooseCityTrackingListener
{
    void OnTravel(string destination, bool chooseDestination, bool fromWorldMap, bool unlockPurchase);
    void OnShowOutOfContent();
}

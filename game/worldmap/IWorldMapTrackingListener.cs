namespace Wendlow;

/// Whoever keeps statistics of flights: to a new city, and back to a known one. A destination is the city's location id.
public interface IWorldMapTrackingListener
{
    void OnTravel(string destination, bool chooseDestination, bool fromWorldMap, bool unlockPurchase);
    void OnVisit(string destination);
}

namespace Wendlow;

/// Lets time pass for events and offers, which have no clock of their own.
partial class HomeViewController
{
    public EventFeatureController EventFeatureController { get; set; } = null!;
    public EventFeatureController OfferFeatureController { get; set; } = null!;

    internal void UpdateFeatures()
    {
        EventFeatureController.Update();
        OfferFeatureController.Update();
    }

    void CheckInactiveFeatures()
    {
        EventFeatureController.CheckInactiveFeatures();
        OfferFeatureController.CheckInactiveFeatures();
    }
}

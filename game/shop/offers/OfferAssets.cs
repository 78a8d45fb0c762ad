namespace Wendlow;

partial class Assets
{
    public OfferAssets Offers => field ??= new(_all);
}

/// Sales that come and go.
public sealed class OfferAssets(Catalogue assets)
{
    public EventFeatureController OfferFeatureController => assets.Get<EventFeatureController>();

    /// An offer runs once it is listed here together with a schedule of its name.
    public OfferConfigScriptableObject OfferConfig => assets.Get<OfferConfigScriptableObject>();
}
